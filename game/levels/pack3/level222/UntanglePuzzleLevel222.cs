namespace Tamsel;

/// <summary>The untangled figure in the window, which is pulled back into the knot on the door.</summary>
public sealed class UntanglePuzzleLevel222 : UntanglePuzzle
{
    public void ChangeToTarget(UntanglePuzzle targetPuzzle, float time) => StartRoutine(CoChangeToTarget(targetPuzzle, time));

    private IEnumerator CoChangeToTarget(UntanglePuzzle targetPuzzle, float time)
    {
        GameController game = GameController.Instance;
        points.ForEach(point => game.StartRoutine(game.CoMove(point.Transform, targetPuzzle.GetPoint(point.id)!.Transform.Position, time)));
        yield return game.CoTimeAction(time, _ => points.ForEach(point => UpdateLine(point.id)));
    }
}
