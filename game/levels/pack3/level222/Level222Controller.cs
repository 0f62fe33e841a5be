namespace Tamsel;

/// <summary>Charlotte's prison. She untangles the knot on its door, and the window ties it again.</summary>
public sealed class Level222Controller : DoorPuzzleController
{
    public Level207Princess princess = null!;
    public SceneObject princessCrying = null!;

    /// <summary>The knot on the door, the one in the close-up, and the untangled one in the window.</summary>
    public UntanglePuzzle untanglePuzzleOnDoor = null!;
    public UntanglePuzzle untanglePuzzle = null!;
    public UntanglePuzzleLevel222 puzzleComplete = null!;

    /// <summary>The shutters, each with its pivot at its hinge.</summary>
    public List<Transform> windows = [];

    public override void Complete(float doorTime) => StartRoutine(CoComplete2());

    private IEnumerator CoComplete2()
    {
        level.SetInputState(false);
        level.PlaySound("Solved2");
        untanglePuzzleOnDoor.Hide();
        yield return untanglePuzzle.CoVanish();
        yield return CoBackToRoom();
        princess.PuzzleCleared();
        level.PlaySEInList("OpenWindow");
        yield return CoMoveShutters(1, 0, 1);
        level.PlaySEInList("Swallow");
        level.Announce("Swallow");
        puzzleComplete.Object.Active = true;
        puzzleComplete.InitLines();
        puzzleComplete.FadeLines(Color.White with { A = 0 }, Color.White, 3);
        princess.anim.PlayAnimSimple("Surprise", isHandleInputState: false);
        yield return 3f;
        level.PlaySEInList("Tangle");
        puzzleComplete.ChangeToTarget(untanglePuzzleOnDoor, 2);
        level.PlaySound("DoorClose");
        yield return CoMoveShutters(0, 1, 0.5f);
        level.Announce("Tied");
        yield return 2.5f;
        yield return CoEndInTears(princess.Object, princessCrying);
    }

    private IEnumerator CoMoveShutters(float fromWidth, float toWidth, float time) => GameController.Instance.CoTimeAction(time, t =>
        windows.ForEach(shutter => shutter.LocalScale = new Vector3(float.Lerp(fromWidth, toWidth, MathF.Min(t, 1)), 1, 1)));
}
