namespace Tamsel;

/// <summary>Two nearly equal pictures, one above the other, in which every difference must be tapped. The template FindTheDifference holds it with
/// both cameras: the upper one sees y 0 to 12.8 around x 0, the lower one y -12.8 to 0 around x 30, so that neither picture needs to be cut.
/// A scene adds a DifferenceSpot and a check mark for each difference. It may answer "Found" and "Solved" (see <see cref="PuzzleShow"/>); the
/// victory waits for the end of the latter. Runs tap points of the screen.</summary>
public class FindTheDifferenceController : SceneComponent
{
    /// <summary>In the order in which they light up.</summary>
    public List<FindTheDifferenceCheckMark> checkMarks = [];

    public List<FindTheDifferenceTarget> targets = [];

    private Camera? blindCamera;

    protected static Level level => GameController.Instance.level;

    protected override string? Mistake => checkMarks.Count == targets.Count ? null : $"{Object} needs one check mark for each difference";

    public void Find(FindTheDifferenceTarget target)
    {
        int found = targets.Count(spot => spot.IsFound);
        checkMarks[found - 1].SetOn(true);
        if (found == targets.Count)
        {
            Complete();
        }
        else
        {
            level.Announce("Found");
        }
    }

    public virtual void Complete()
    {
        level.SetInputState(false);
        GameController.Instance.DelayedAction(() => level.CompleteAfter("Solved"), 0.5f);
    }

    protected override void CreateStep() => targets.ForEach(target => target.controller = this);

    /// <summary>Only the two halves are drawn. A scene that is shown without the game around it has no other camera.</summary>
    protected override void EnableStep()
    {
        blindCamera = World.Camera.Get<FindTheDifferenceCamera>() is null ? World.Camera : null;
        blindCamera?.Layers = [];
    }

    /// <summary>The game's camera outlives the level.</summary>
    protected override void DisableStep() => blindCamera?.Layers = null;
}
