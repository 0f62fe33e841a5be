namespace Tamsel;

/// <summary>A block of a <see cref="HakoiriPuzzleController"/>. Its object stands in the cell of its left or lower end. It plays its states
/// "Tapped", "Blocked", "Sideways" and "Left", if it has them.</summary>
public sealed class HakoiriPuzzlePiece : SceneComponent
{
    public bool IsHorizontal;

    /// <summary>Its length in cells.</summary>
    public int size = 2;

    /// <summary>The cell of its left or lower end.</summary>
    public Cell pos;

    /// <summary>Whether it must reach <see cref="GoalPos"/>.</summary>
    public bool IsPlayer;
    public Cell GoalPos;
    public NoiseDead dead = null!;

    /// <summary>The arrows at its two ends, which are shown while it is touched.</summary>
    public SceneObject arrowL = null!;
    public SceneObject arrowR = null!;

    private const int OrdersPerRow = 10;

    /// <summary>Whether it has left the board.</summary>
    public bool IsFinished { get; set; }

    /// <summary>The cells that it covers with its end at <paramref name="origin"/>.</summary>
    public IEnumerable<Cell> Poses(Cell origin) => Enumerable.Range(0, size).Select(i => Shifted(origin, i));

    /// <summary>Higher rows are drawn behind lower ones.</summary>
    public void UpdateSpriteOrder() => GameController.Instance.SortSprites(Object, pos.Y * -OrdersPerRow);

    public void ShowArrow(bool left, bool right) => (arrowL.Active, arrowR.Active) = (left, right);

    public void HideArrow() => ShowArrow(false, false);

    internal bool Covers(Cell cell) => cell.X >= pos.X && cell.Y >= pos.Y && Shifted(pos, size - 1) is var end && cell.X <= end.X && cell.Y <= end.Y;

    internal Cell Shifted(Cell cell, int cells) => cell + (IsHorizontal ? new Cell(cells, 0) : new Cell(0, cells));

    internal void Act(string state) => Get<ClipPlayer>()?.PlayIfAny(state);
}
