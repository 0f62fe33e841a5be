namespace Tamsel;

/// <summary>One piece of a <see cref="BreakBlockGame"/>: one or more cells that break and fall together.</summary>
public sealed class BreakBlock : SceneComponent
{
    /// <summary>The columns and rows of the box around it.</summary>
    public Cell Size = new(1, 1);

    /// <summary>Which cells of the box it fills, row by row from the bottom.</summary>
    public List<bool> data = [true];

    /// <summary>The middle of the box's lower left cell. Left out, that is the piece's own place.</summary>
    public Transform? pivot;

    private BreakBlockGame controller = null!;

    /// <summary>The board's cell under the lower left cell of the box.</summary>
    public Cell Pos { get; set; }

    public bool IsDead { get; private set; }

    /// <summary>Where the pivot is drawn, in the space of the board.</summary>
    public Vector3 pivotPosition => ((pivot ?? Transform).Position - controller.Transform.Position) / controller.Transform.LocalScale;

    private NoiseDead dead => Get<NoiseDead>() ?? Object.Add<NoiseDead>();

    private IEnumerable<Cell> Cells =>
        Enumerable.Range(0, data.Count).Where(i => data[i]).Select(i => new Cell(Pos.X + (i % Size.X), Pos.Y + (i / Size.X)));

    protected override string? Mistake => data.Count != Size.X * Size.Y ? $"{Object} needs one entry of data for each cell of its size" : null;

    public void Init(BreakBlockGame controller) => this.controller = controller;

    public bool IsInGrid(Cell cell) => !IsDead && Cells.Contains(cell);

    public void Break()
    {
        IsDead = true;
        dead.Dead(0.2f, 0, true);
    }

    /// <summary>Lowers <see cref="Pos"/> until the piece rests on another one or on the floor. Its picture stays where it is.</summary>
    public void FallCheck()
    {
        while (Pos.Y > 0 && Cells.All(cell => controller.GetBlock(new Cell(cell.X, cell.Y - 1)) is not { } below || below == this))
        {
            Pos = new Cell(Pos.X, Pos.Y - 1);
        }
    }
}
