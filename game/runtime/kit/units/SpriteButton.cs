namespace Tamsel;

/// <summary>A button drawn in the scene. It can be pressed only after a script has set its <see cref="action"/>.</summary>
public sealed class SpriteButton : Unit
{
    /// <summary>Its picture when it is up, and when it is pressed.</summary>
    public SceneObject? imageNom;
    public SceneObject? imagePressed;

    /// <summary>The seconds until it comes up again; with 0 it stays down.</summary>
    public float pressedImageTime;

    public Action? action { get; set; }

    public override bool Detect()
    {
        if (action is not null)
        {
            action();
            Press();
        }

        return base.Detect();
    }

    public void ShowPressed(bool pressed)
    {
        imageNom?.Active = !pressed;
        imagePressed?.Active = pressed;
    }

    private void Press()
    {
        if (imageNom is not null && imagePressed is not null)
        {
            ShowPressed(true);
            if (pressedImageTime > 0)
            {
                GameController.Instance.DelayedAction(() => ShowPressed(false), pressedImageTime);
            }
        }
    }
}
