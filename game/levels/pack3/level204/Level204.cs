using Quorvik.Module;

namespace Tamsel;

/// <summary>Nothing hurts the witch until her power is shot down on the peak, and the only way there is a button on the stage map.</summary>
public sealed class Level204 : Level
{
    /// <summary>Shows what the arrow does, and brings the room back with <see cref="ResetMountainScene"/>.</summary>
    public Timeline director = null!;
    public SceneObject mountain = null!;
    public SceneObject world = null!;
    public SceneObject mageMagic = null!;
    public SceneObject mageIdle = null!;
    public SceneObject mageFire = null!;
    public SceneObject mageIdleFire = null!;
    public Level204Witch witch = null!;
    public SceneObject leviathan = null!;
    public SceneObject witchFire = null!;
    public SceneObject witchSweat = null!;
    public SceneObject mageSweat = null!;
    public ShakeController shakeController = null!;

    /// <summary>0 before the arrow has hit, 1 while the timeline plays, 2 after it.</summary>
    public int State { get; private set; }

    /// <summary>Time runs while the map fades, so on a second visit an arrow may have hit meanwhile.</summary>
    public void SetMountainScene()
    {
        if (State == 0)
        {
            (world.Active, mountain.Active) = (false, true);
            SetInputState(true);
        }
    }

    public void ResetMountainScene() => (world.Active, mountain.Active) = (true, false);

    public void PlayArrowAnim()
    {
        State = 1;
        SetInputState(false);
        mountain.Active = false;
        SoundManager.Instance.StopBGM();
        GameController.Instance.PlayDirector(director, () =>
        {
            SoundManager.Instance.PlayBGM(2);
            (mageMagic.Active, mageIdle.Active, witchSweat.Active, State) = (false, true, true, 2);
            SetInputState(true);
        });
    }

    public void PlayComplete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        SetInputState(false);
        PlaySEInList("Fire");
        witchSweat.Active = mageIdle.Active = mageFire.Active = mageIdleFire.Active = false;
        mageMagic.Active = witchFire.Active = true;
        witch.Dead();
        this.Announce("Bailiff");
        yield return 2f;

        SoundManager.Instance.StopBGM();
        (mageMagic.Active, mageIdle.Active) = (false, true);
        shakeController.StartShake(5, 0.1f);
        PlaySEInList("Quake");
        yield return 2f;

        leviathan.Active = true;
        leviathan.Get<NoiseDead>()!.Appear(3, 0);
        yield return 3f;
        mageSweat.Active = true;
        CompleteWithDarkSound();
    }
}
