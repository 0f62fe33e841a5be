/*
 * Turn only swaps the picture of its Image; whether the setting is on is the caller's to know.
 */
namespace Tamsel;

/// <summary>A switch of the settings.</summary>
public sealed class SettingToggleButton : SceneComponent
{
    public Sprite spriteOn = null!;
    public Sprite spriteOff = null!;

    public void Turn(bool on) => Get<Image>()!.Sprite = on ? spriteOn : spriteOff;
}
