using static Tamsel.TacticsPlayerData.Type;

namespace Tamsel;

/// <summary>The rules of a tactics board, for play, solver, generator and editor alike. A friend who is put on a free tile strikes at once and
/// stays there. Charlotte strikes nobody, but may take the tile of a friend, who goes back to the reserve. Friends are named by their
/// place in <see cref="TacticsGameState.players"/>.</summary>
/// <param name="size">Columns and rows.</param>
/// <param name="obstacles">Holes and rocks. Of two on one tile the first counts.</param>
public sealed class TacticsRules(Cell size, List<TacticsObstacleData> obstacles)
{
    private static readonly Cell[] Row = [new(-1, 0), new(1, 0)];
    private static readonly Cell[] Column = [new(0, -1), new(0, 1)];
    private static readonly Cell[] Cross = [.. Row, .. Column];
    private static readonly Cell[] Corners = [new(-1, -1), new(1, -1), new(-1, 1), new(1, 1)];

    private readonly Dictionary<(TacticsPlayerData.Type, Cell), List<Cell>> reaches = [];

    public Cell Size => size;

    /// <summary>All tiles, row by row from the lower left.</summary>
    public IEnumerable<Cell> Cells => Enumerable.Range(0, size.X * size.Y).Select(i => new Cell(i % size.X, i / size.X));

    /// <summary>The tiles without hole or rock.</summary>
    public List<Cell> Floors => field ??= [.. Cells.Where(IsFloor)];

    /// <summary>The directions in which a friend strikes, and whether he reaches further than the next tile.</summary>
    public static (IReadOnlyList<Cell> attackRange, bool isLineAttack) PatternOf(TacticsPlayerData.Type type) => type switch
    {
        Abel => (Cross, false),
        Patrick => (Row, true),
        Gordon => (Corners, false),
        Simon => (Cross, true),
        Pepe => (Column, true),
        _ => ([], false),
    };

    /// <summary>The position in which a friend is back in the reserve.</summary>
    public static TacticsGameState CallBack(TacticsGameState state, int player)
    {
        TacticsGameState next = state.Copy();
        next.players[player].pos = GameBoard.OffBoard;
        return next;
    }

    public bool IsInGrid(Cell pos) => pos.X >= 0 && pos.X < size.X && pos.Y >= 0 && pos.Y < size.Y;

    public TacticsObstacleData.Type? ObstacleAt(Cell pos) => obstacles.Find(obstacle => obstacle.pos == pos)?.type;

    public bool IsFloor(Cell pos) => IsInGrid(pos) && ObstacleAt(pos) is null;

    /// <summary>The floors that a friend strikes from a tile: direction by direction, the nearest first. Only a rock stops a line.</summary>
    public IReadOnlyList<Cell> GetAttackPos(TacticsPlayerData.Type type, Cell pos)
    {
        if (!reaches.TryGetValue((type, pos), out List<Cell>? reach))
        {
            reaches[(type, pos)] = reach = [];
            (IReadOnlyList<Cell> ways, bool isLine) = PatternOf(type);
            foreach (Cell way in ways)
            {
                reach.AddRange(Line(pos, way).Take(isLine ? int.MaxValue : 1).Where(IsFloor));
            }
        }

        return reach;
    }

    public bool CanPut(TacticsGameState state, int player, Cell pos) => !state.players[player].IsDown
        && IsFloor(pos) && state.HeartsAt(pos) == 0 && (state.players[player].IsPrincess || state.PlayerAt(pos) < 0);

    /// <summary>The position after a move that <see cref="CanPut"/> allows.</summary>
    public TacticsGameState Put(TacticsGameState state, int player, Cell pos)
    {
        TacticsGameState next = state.PlayerAt(pos) is >= 0 and var other ? CallBack(state, other) : state.Copy();
        TacticsPlayerData mover = next.players[player];
        (mover.pos, mover.turn) = (pos, ++next.turn);
        IReadOnlyList<Cell> reach = GetAttackPos(mover.type, pos);
        next.enemies.ForEach(enemy => enemy.hp -= reach.Contains(enemy.pos) ? mover.attack : 0);
        next.enemies.RemoveAll(enemy => enemy.hp <= 0);
        return next;
    }

    private IEnumerable<Cell> Line(Cell from, Cell way)
    {
        for (Cell tile = from + way; IsInGrid(tile) && ObstacleAt(tile) != TacticsObstacleData.Type.Rock; tile += way)
        {
            yield return tile;
        }
    }
}
