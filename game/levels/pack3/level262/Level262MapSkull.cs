namespace Tamsel;

/// <summary>The skeleton master on the stage map. He is there only when he has come with the eye, and leaves by the cellar hatch.</summary>
public sealed class Level262MapSkull : MapDragUnit
{
    private const int FadeFrames = 30;

    protected override void CreateStep()
    {
        base.CreateStep();
        isActive &= GameController.Instance?.RunningLevel is Level262Controller { State: Level262Controller.OnMap };
        Object.Parent!.Active = isActive;
    }

    protected override void StartStep() => SoundManager.Instance.PlaySE("Solved");

    protected override IEnumerator CoComplete()
    {
        var level = (Level262Controller)GameController.Instance.level;
        InputManager.Instance.EnableAllInput(false); // no stage may be chosen now; the fader gives the input back
        SoundManager.Instance.PlaySE("Solved2");
        World.TimeScale = 1;
        yield return 0.2f;
        Fader.Fade(FadeFrames, () =>
        {
            level.SetComplete();
            Object.GetAbove<StageMapBody>()!.HideMapNoSound();
        });
    }
}
