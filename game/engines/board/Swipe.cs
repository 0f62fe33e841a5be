namespace Tamsel;

/// <summary>What the boards that are played by swiping have in common.</summary>
public static class Swipe
{
    /// <summary>The step that a finger's way asks for, or none while it is shorter than <paramref name="length"/> on both axes. A tie is
    /// horizontal.</summary>
    public static Cell? DirectionOf(Vector2 way, float length) => MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y)) < length
        ? null
        : MathF.Abs(way.X) >= MathF.Abs(way.Y) ? new Cell(MathF.Sign(way.X), 0) : new Cell(0, MathF.Sign(way.Y));

    /// <summary>Moves a child of the board in a straight line to the middle of a cell.</summary>
    public static IEnumerator CoSlide(this GameBoard board, Transform thing, Cell to, float time)
    {
        (Vector3 start, Vector3 end) = (thing.LocalPosition, board.GridToPoint(to));
        return GameController.Instance.CoTimeAction(time, t => thing.LocalPosition = Vector3.Lerp(start, end, MathF.Min(t, 1)));
    }
}
