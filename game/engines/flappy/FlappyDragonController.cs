using Quorvik.Module;

namespace Tamsel;

/// <summary>The course of a flight to the left. The camera follows a target that moves evenly; the dragon keeps beside it. He fails when he
/// leaves the band between two markers, and wins when he reaches the goal. The win is announced as "Landed".</summary>
public sealed class FlappyDragonController : SceneComponent
{
    private const float CrashScale = 0.2f;

    public FlappyDragon dragon = null!;
    public CameraScrollController scrollController = null!;
    public Transform scrollTarget = null!;

    /// <summary>Units a second.</summary>
    public float scrollSpeed;
    public Transform movableRangeTop = null!;
    public Transform movableRangeBottom = null!;
    public Transform goal = null!;

    /// <summary>Where the dragon flies when he has reached the goal.</summary>
    public Transform goalFinishTarget = null!;

    /// <summary>Units a second.</summary>
    public float finishSpeed;

    /// <summary>Things that change places by chance, each with the one of the same number in the second list.</summary>
    public List<SceneObject> switchTargetsA = [];
    public List<SceneObject> switchTargetsB = [];

    /// <summary>Whether the dragon ends in the wall of a castle.</summary>
    public bool IsLevel324;
    public ShakeController? castleShake;

    private static Level Level => GameController.Instance.level;

    public void Complete() => StartRoutine(IsLevel324 ? CoCompleteLevel324() : CoComplete());

    protected override void StartStep()
    {
        foreach ((SceneObject a, SceneObject b) in switchTargetsA.Zip(switchTargetsB))
        {
            if (Util.Rand(100) < 50)
            {
                (a.Transform.LocalPosition, b.Transform.LocalPosition) = (b.Transform.LocalPosition, a.Transform.LocalPosition);
            }
        }

        scrollController.SetTarget(scrollTarget);
    }

    protected override void FrameStep()
    {
        if (!Level.disableInput)
        {
            scrollTarget.LocalPosition -= new Vector3(scrollSpeed * World.FrameTime, 0, 0);
        }
    }

    private IEnumerator CoComplete()
    {
        EndCourse();
        float time = FlightTime();
        Level.PlaySEInList("Wing");
        dragon.HideWithNoiseDead(time, 0);
        yield return GameController.Instance.CoMove(dragon.Transform, goalFinishTarget.Position, time);
        Level.CompleteAfter("Landed");
    }

    private IEnumerator CoCompleteLevel324()
    {
        EndCourse();
        float time = FlightTime();
        Vector3 scale = dragon.Transform.LocalScale;
        Level.PlaySEInList("Wing");
        dragon.HideWithNoiseDead(0.2f * time, 0.8f * time);
        dragon.SetKingImage(2);
        scrollController.ScrollTo(goalFinishTarget.Position, time, null);
        Level.PlaySEInList("Fall");
        GameController.Instance.TimeAction(time, t => dragon.Transform.LocalScale = scale * float.Lerp(1, CrashScale, MathF.Min(t, 1)));
        yield return GameController.Instance.CoMove(dragon.Transform, goalFinishTarget.Position, time);
        castleShake!.StartShake(0.25f, 0.2f);
        Level.PlaySEInList("Crash");
        yield return 0.5f;
        Level.CompleteAfter("Landed");
    }

    private void EndCourse()
    {
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        Level.SetInputState(false);
        scrollSpeed = 0;
    }

    private float FlightTime() => Vector3.Distance(dragon.Transform.Position, goalFinishTarget.Position) / finishSpeed;
}
