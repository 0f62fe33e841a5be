using Platform.Sounds;

namespace Tamsel;

/// <summary>The countdown to a spell that falls on Pepe. It always runs to its end, and only then does the hat count.</summary>
public sealed class Level95Controller : SceneComponent
{
    /// <summary>Pepe with a bare head, and with his hat.</summary>
    public SceneObject monkey = null!;
    public SceneObject monkeyHat = null!;
    public SceneObject sweat = null!;
    public Timeline directorFail = null!;
    public Timeline directorSuccess = null!;
    public Sound magicSound = null!;

    /// <summary>The seconds until the spell is cast.</summary>
    public float time = 5;

    private float t;
    private bool isFinished;

    public bool IsHatOn { get; private set; }

    public void SetMonkeyHat()
    {
        IsHatOn = true;
        sweat.Active = false;
        monkey.Active = false;
        monkeyHat.Active = true;
        SoundManager.Instance.PlaySE("Solved");
        GameController.Instance.VibrationNope();
    }

    protected override void FrameStep()
    {
        t += World.FrameTime;
        if (isFinished || t < time)
        {
            return;
        }

        Level level = GameController.Instance.level;
        sweat.Active = false;
        isFinished = true;
        level.SetInputState(false);
        SoundManager.Instance.PlaySE(magicSound);
        GameController.Instance.PlayDirector(IsHatOn ? directorSuccess : directorFail, IsHatOn ? level.Complete : level.FailAndReloadLevel);
    }
}
