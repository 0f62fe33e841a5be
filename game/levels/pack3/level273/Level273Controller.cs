/*
 * Keeps the list of clouds in play and joins them until one has the final size. A dropped
 * Level273Cloud calls CheckMerge while it is smaller and CheckComplete once it is full. Setting
 * IsFinished there makes the cloud rise freely with the dragon as its child, and the victory
 * follows two seconds later.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Clouds that are put on each other become one. All of them together can carry the dragon king off the road.</summary>
public sealed class Level273Controller : SceneComponent
{
    /// <summary>One for each size, from 2 up. The clouds below this object must add up to the last.</summary>
    public List<Level273Cloud> cloudTemplates = [];
    public float startOrthoSize;
    public SleepingDragon dragon = null!;
    public BoxCollider finalCol = null!;
    public GyroController gyro = null!;

    private List<Level273Cloud> clouds = [];

    /// <summary>
    /// Templates start at size 2, so four of them give sizes 2 to 5 and a final size of 5.
    /// </summary>
    public int FinalLevel => cloudTemplates.Count + 1;

    public bool IsFinished { get; private set; }

    private static Level level => GameController.Instance.level;

    public bool CheckMerge(Level273Cloud cloud)
    {
        // A pair that would exceed the final size is passed over, as there is no template for it:
        // with a final size of 5, 3 and 2 merge but 3 and 3 do not.
        if (clouds.Find(other => other != cloud && cloud.MyLevel + other.MyLevel <= FinalLevel && cloud.IsIntersects(other.col!)) is { } partner)
        {
            MergeCloud(cloud, partner);
            return true;
        }

        if (finalCol.Bounds.Contains(cloud.Transform.Position))
        {
            cloud.PlayAnim("Strain");
            level.Announce("TooSmall");
        }

        return false;
    }

    public void MergeCloud(Level273Cloud c1, Level273Cloud c2)
    {
        int size = c1.MyLevel + c2.MyLevel;
        // Size 2 is at index 0 and the final size at the last index.
        Level273Cloud merged = cloudTemplates[size - 2].Object.Clone(c1.Object.Parent).Get<Level273Cloud>()!;
        merged.Transform.Position = ((c1.Transform.Position + c2.Transform.Position) / 2) with { Z = 0 };
        merged.MyLevel = size;
        // The clone was not there when CreateStep handed out the controller, and its FrameStep
        // reads it, so it gets it before it is made active.
        merged.InitGame(this);
        merged.Init(level);
        merged.Object.Active = true;
        c1.Object.Destroy();
        c2.Object.Destroy();
        clouds.Remove(c1);
        clouds.Remove(c2);
        clouds.Add(merged);
        GameController.Instance.SoundAndVibration("Capped", Vibration.Mode.Peek);
        if (size == FinalLevel)
        {
            SoundManager.Instance.PlaySE("Solved");
        }
    }

    public void CheckComplete(Level273Cloud cloud)
    {
        if (!finalCol.Bounds.Contains(cloud.Transform.Position))
        {
            return;
        }

        level.SetInputState(false);
        SoundManager.Instance.PlaySE("Solved2");
        SoundManager.Instance.StopBGM();
        Vector3 bed = cloud.Transform.Position = dragon.Transform.Position;
        dragon.Object.Parent = cloud.Object;
        dragon.Transform.Position = bed;
        IsFinished = true;
        level.Announce("Lifted");
        StartRoutine(CoComplete());
    }

    protected override void CreateStep()
    {
        clouds = Object.GetAllBelow<Level273Cloud>();
        clouds.ForEach(cloud => cloud.InitGame(this));
    }

    protected override void StartStep() => World.Camera.Size = startOrthoSize;

    protected override void FrameStep()
    {
        // The shake count is updated first, so it keeps running even while input is disabled or
        // the state is already showing.
        if (gyro.UpdateShakeCount(isFirstTime: false) && !level.disableInput && !level.IsShowing("Shaken"))
        {
            level.Announce("Shaken");
        }
    }

    private static IEnumerator CoComplete()
    {
        yield return 2f;
        level.CompleteWithUIVictory();
    }
}
