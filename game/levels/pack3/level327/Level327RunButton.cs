/*
 * Passes press and release on to the pair's Run and Stop, and changes its own picture even when
 * they ignore the call, as during a fall.
 */
namespace Tamsel;

/// <summary>The button that makes Abel and Charlotte run.</summary>
public sealed class Level327RunButton : SceneComponent
{
    public Level327Controller controller = null!;
    public Image image = null!;
    public Sprite spriteOn = null!;
    public Sprite spriteOff = null!;

    public void OnPress()
    {
        image.Sprite = spriteOn;
        controller.chara.Run();
    }

    public void OnRelease()
    {
        image.Sprite = spriteOff;
        controller.chara.Stop();
    }
}
