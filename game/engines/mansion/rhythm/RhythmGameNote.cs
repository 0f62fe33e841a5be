namespace Tamsel;

/// <summary>One slot of a rhythm: a beat or a rest.</summary>
public sealed class RhythmGameNote : SceneComponent
{
    public SceneObject noteOn = null!;
    public SceneObject noteOff = null!;

    /// <summary>Shown while a beat of the sample is on the line.</summary>
    public SceneObject highlight = null!;

    public int index { get; private set; }

    public bool IsOn { get; private set; }

    public void Init(int idx) => index = idx;

    public void SetOn(bool isOn) => (IsOn, noteOn.Active, noteOff.Active, highlight.Active) = (isOn, isOn, !isOn, false);
}
