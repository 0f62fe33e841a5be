namespace Tamsel;

/// <summary>A button that is a thing of the scene. It can be pressed only when a script has given it something to do.</summary>
public sealed class SpriteButton : Unit
{
    /// <summary>How it looks, and how it looks when it is pressed.</summary>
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
