namespace Tamsel;

/// <summary>A lamp that is lit while its <see cref="SokobanSwitch"/> is pressed.</summary>
public sealed class SokobanSwitchTarget : SceneComponent
{
    public SpriteRenderer sr = null!;
    public Sprite onImage = null!;
    public Sprite offImage = null!;

    public bool IsOn { get; private set; }

    public void SetOn(bool isOn) => (IsOn, sr.Sprite) = (isOn, isOn ? onImage : offImage);
}
