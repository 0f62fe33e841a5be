namespace Tamsel;

/// <summary>The finished picture loses its seams and slides to the middle of the desk.</summary>
public sealed class Level183ZigsawPuzzle : ZigsawPuzzle
{
    /// <summary>What the pieces are gathered on.</summary>
    public SceneObject board = null!;
    public Vector3 targetPos = new(0, 1, 0);

    protected override void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        level.PlaySound("Solved2");
        SoundManager.Instance.StopBGM();
        foreach (ZigsawPiece piece in pieces)
        {
            Vector3 place = piece.Transform.Position;
            (piece.outline.Active, piece.Object.Parent) = (false, board);
            piece.Transform.Position = place;
        }

        Vector3 start = board.Transform.LocalPosition;
        yield return GameController.Instance.CoTimeAction(1, t => board.Transform.LocalPosition = Vector3.Lerp(start, targetPos, MathF.Min(t, 1)));
        base.Complete();
    }
}
