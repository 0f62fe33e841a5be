namespace Tamsel;

/// <summary>The button that makes the hero run, until a meteor hits it.</summary>
public sealed class Level333RunButton : SceneComponent
{
    public Level333Controller controller = null!;
    public Image image = null!;
    public Sprite spriteOn = null!;
    public Sprite spriteOff = null!;

    public bool IsBroken { get; private set; }

    public void OnPress()
    {
        image.Sprite = spriteOn;
        controller.chara.Run();
    }

    /// <summary>A finger that still lies there when the button breaks is lifted later, and must not stop the hero's fall.</summary>
    public void OnRelease()
    {
        if (!IsBroken)
        {
            image.Sprite = spriteOff;
            controller.chara.Stop();
        }
    }

    public void BreakButton()
    {
        OnRelease();
        image.Object.Active = false;
        IsBroken = true;
        controller.chara.Surprise();
    }
}
