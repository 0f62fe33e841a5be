using Platform.Sounds;

namespace Tamsel;

/// <summary>The seating of the banquet. Its places stand in the scene in their order along the table.</summary>
public sealed class Level175Controller : Level136Controller
{
    /// <summary>Holds the board and the onlookers.</summary>
    public SceneObject game = null!;
    public Sound soundCheer = null!;

    private bool isInit;

    /// <summary>The number of the guest's seat, or -1 while he has none.</summary>
    public int SeatOf(Level136Unit.UnitId guest)
    {
        for (int seat = 0; seat < targets.Count; seat++)
        {
            if (targets[seat].unit?.unitId == guest)
            {
                return seat;
            }
        }

        return -1;
    }

    public override void Complete() => StartRoutine(CoComplete());

    protected override void StartStep()
    {
    }

    protected override void FrameStep()
    {
        if (!isInit)
        {
            isInit = true;
            base.StartStep();
        }

        base.FrameStep();
    }

    private IEnumerator CoComplete()
    {
        yield return CoLeaveBoard();

        game.Active = false;
        director.Object.Active = true;
        yield return null;
        yield return 0.5f;

        SoundManager.Instance.PlaySE(soundCheer);
        yield return fade.CoFadeIn(1);
        yield return 1f;

        yield return GameController.Instance.CoPlayDirector(director, null);
        level.CompleteWithDarkSound();
    }
}
