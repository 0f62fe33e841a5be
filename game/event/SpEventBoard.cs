using Platform.Resources;

namespace Tamsel;

/// <summary>What the boards share that an event lays out from its records.</summary>
internal static class SpEventBoard
{
    /// <summary>Shows a copy of the template in the middle of a cell.</summary>
    public static SceneObject Place(this GameBoard board, SceneObject template, Cell cell)
    {
        SceneObject copy = template.Clone(board.Object);
        (copy.Transform.LocalPosition, copy.Active) = (board.GridToPoint(cell), true);
        return copy;
    }

    public static T Place<T>(this GameBoard board, T template, Cell cell)
        where T : SceneComponent => board.Place(template.Object, cell).Get<T>()!;

    /// <summary>Tells play-throughs where the cells are, now that the grid has its size.</summary>
    public static void NameCells(this GameBoard board) => board.Get<Board>()!.First = board.OriginPoint();
}
