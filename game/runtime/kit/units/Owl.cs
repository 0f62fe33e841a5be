using Platform.Sounds;

namespace Tamsel;

/// <summary>An owl that hoots when it is touched.</summary>
public sealed class Owl : Unit
{
    /// <summary>Plays its state "Owl".</summary>
    public SimpleAnimationController anim = null!;
    public Sound sound = null!;

    public override bool Detect()
    {
        Chirp();
        return base.Detect();
    }

    public void Chirp()
    {
        SoundManager.Instance.PlaySE(sound);
        anim.PlayAnimSimple("Owl", isHandleInputState: false);
    }
}
