/*
 * Plays the ending once the puzzle reports that it is solved. StartStep hooks Complete into the
 * puzzle, and one coroutine then turns input off, flies Lucifer in, and takes the princess away
 * with him.
 */
namespace Tamsel;

/// <summary>Charlotte's plan works, but Lucifer comes down on its last square and takes her back. It announces "Stolen".</summary>
public sealed class Level293Controller : SceneComponent
{
    public RobotPuzzleController puzzle = null!;
    public RobotPuzzleGil princess = null!;

    /// <summary>A hidden child of the board, with a <see cref="NoiseDead"/>.</summary>
    public SceneObject lucifer = null!;

    public void Complete() => StartRoutine(CoComplete());

    protected override void StartStep() => puzzle.CompleteAction = Complete;

    private IEnumerator CoComplete()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        level.Announce("Stolen");
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Shock");
        yield return 0.5f;

        princess.SetDir(Common.Dir.Bottom);
        // The goal is used for Lucifer's local position, so it must be in his parent's space. He
        // comes from 3 above it to 1 above it, half a unit to the side.
        Vector3 goal = puzzle.GridToPoint(puzzle.GoalPos);
        (Vector3 start, Vector3 end) = (goal + new Vector3(0.5f, 3, 0), goal + new Vector3(0.5f, 1, 0));
        NoiseDead fade = lucifer.Get<NoiseDead>()!;
        lucifer.Active = true;
        fade.Appear(0.5f, 0);
        yield return CoFly(start, end);

        level.PlaySEInList("Laugh");
        yield return 1f;

        // As his child she moves along when he flies back; both fades run during that flight,
        // because they are not waited for.
        princess.Object.Parent = lucifer;
        princess.Dead(1);
        fade.Dead(1, 0, isSetInactive: true);
        yield return CoFly(end, start);
        level.CompleteWithDarkSound();
    }

    private IEnumerator CoFly(Vector3 from, Vector3 to) =>
        GameController.Instance.CoTimeAction(1, t => lucifer.Transform.LocalPosition = Vector3.Lerp(from, to, MathF.Min(t, 1)));
}
