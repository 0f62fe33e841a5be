namespace Tamsel;

/// <summary>An owl that keeps somebody awake, unless a finger holds its beak.</summary>
public sealed class NoisyOwl : MultiTouchUnit
{
    public SimpleAnimationController listener = null!;
    public SceneObject notes = null!;

    public bool IsQuiet => activeFingerIds.Count > 0;

    public override void TouchStartAny() => Hoot(false);

    public override void TouchUpAll()
    {
        base.TouchUpAll();
        Hoot(true);
    }

    private void Hoot(bool on)
    {
        notes.Active = on;
        PlayAnim(on ? "Talk" : "Surprise");
        listener.PlayAnimSimple(on ? "Wakeup" : "Sleep", isHandleInputState: false);
    }
}
