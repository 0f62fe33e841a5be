namespace Tamsel;

/// <summary>A disk of a <see cref="RotateConnectPuzzle"/>. A tap turns it a quarter clockwise. Directions count clockwise from 0 at the top.</summary>
public sealed class RotateConnectPuzzleDisk : Unit
{
    public Cell Pos;

    /// <summary>Top, right, bottom and left of the unturned disk.</summary>
    public List<RotateConnectPuzzleSymbol> symbols = [];

    /// <summary>Its quarter turns counter-clockwise. It changes when a turn ends, so a tap during a turn adds none.</summary>
    public int CurrentDir;

    private const float DegreesPerSecond = 360;

    /// <summary>The ways to its neighbours.</summary>
    private static readonly Cell[] Ways = [new(-1, 0), new(0, -1), new(0, 1), new(1, 0)];

    private RotateConnectPuzzle puzzle = null!;
    private float angle;

    public bool IsTurning { get; private set; }

    /// <summary>How many degrees it turns in this frame.</summary>
    private float Step => DegreesPerSecond * World.FrameTime;

    public static int GetDir(Cell v) => v switch
    {
        (1, 0) => 1,
        (0, -1) => 2,
        (-1, 0) => 3,
        _ => 0,
    };

    public static int OppositeDir(int dir) => dir is >= 0 and < 4 ? (dir + 2) % 4 : 0;

    public void InitGame(RotateConnectPuzzle puzzle)
    {
        this.puzzle = puzzle;
        symbols.ForEach(symbol => symbol.Init(puzzle));
        SetAngle(CurrentDir * 90);
    }

    public override bool Detect()
    {
        Rotate();
        return base.Detect();
    }

    public int ConvertDir(int dir) => (dir + CurrentDir) % 4;

    /// <summary>The symbol that faces this way now.</summary>
    public RotateConnectPuzzleSymbol GetSymbol(int dir) => symbols[ConvertDir(dir)];

    public bool IsComplete() => Edges().All(edge => edge.Facing is null || edge.Facing.id == edge.Own.id);

    public void Rotate()
    {
        StopAllRoutines();
        StartRoutine(CoRotate());
    }

    /// <summary>Lights the symbols that meet their like, on both sides of each edge.</summary>
    public void UpdateState()
    {
        foreach ((RotateConnectPuzzleSymbol own, RotateConnectPuzzleSymbol? facing) in Edges())
        {
            own.ShowHighlight(own.id == facing?.id);
            facing?.ShowHighlight(own.id == facing.id);
        }
    }

    /// <summary>Flashes the symbols that meet their like.</summary>
    public void ShowHighlight()
    {
        foreach ((RotateConnectPuzzleSymbol own, RotateConnectPuzzleSymbol? facing) in Edges())
        {
            if (own.id == facing?.id)
            {
                Flash(own);
                Flash(facing);
            }
        }
    }

    public void Complete() => symbols.ForEach(symbol => symbol.ShowHighlight(true));

    /// <summary>Keeps the symbols upright.</summary>
    public void UpdateSymbolRotations() => symbols.ForEach(symbol => symbol.Transform.LocalAngles = new Vector3(0, 0, -angle));

    private IEnumerable<(RotateConnectPuzzleSymbol Own, RotateConnectPuzzleSymbol? Facing)> Edges() =>
        Ways.Select(way => (GetSymbol(GetDir(way)), puzzle.GetDisk(Pos + way)?.GetSymbol(OppositeDir(GetDir(way)))));

    private void Flash(RotateConnectPuzzleSymbol symbol)
    {
        SceneObject flash = puzzle.effect.Object.Clone(Object.Parent);
        flash.Transform.Position = symbol.Transform.Position;
        flash.Get<RotateConnectPuzzleSymbolEffect>()!.Show(puzzle.symbolImages[symbol.id], puzzle);
    }

    private void SetAngle(float degrees)
    {
        angle = degrees;
        Transform.LocalAngles = new Vector3(0, 0, degrees);
        UpdateSymbolRotations();
    }

    private IEnumerator CoRotate()
    {
        puzzle.RemoveAllEffect();
        IsTurning = true;
        int targetDir = (CurrentDir + 3) % 4;
        for (float next = (angle == 0 ? 360 : angle) - Step; next > targetDir * 90; next -= Step)
        {
            SetAngle(next);
            yield return null;
        }

        SetAngle(targetDir * 90);
        IsTurning = false;
        level.PlaySEInList("Rotate");
        CurrentDir = targetDir;
        ShowHighlight();
        UpdateState();
        level.Announce(IsComplete() ? "Matched" : "Turned");
        puzzle.CheckComplete();
    }
}
