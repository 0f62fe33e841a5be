using static Corvane.OneStrokeMazeCommon;
using Beat = Corvane.OneStrokeMazeBeat.Kind;
using Type = Corvane.OneStrokeMazeCommon.Type;

namespace Corvane;

/// <summary>The rules of one stage, for play, hint and solver alike. The floor crumbles behind a walker unless it is iron. A goal opens with
/// the last gem of its colour, if no enemy is left; a locked one with its key. A hand holds one sword or key, and using it spends it. The
/// stage is won when every walker is through a goal, and lost when one dies.</summary>
public sealed class OneStrokeMazeRules
{
    /// <summary>How many colours each thing has that belongs to another one: gems, keys, switches, warps.</summary>
    public const int Colours = 2;

    private static readonly CellData Nothing = new();

    private readonly CellData[] cells = new CellData[64];
    private readonly ulong[] byType = new ulong[(int)Type.Warp + 1];
    private readonly ulong[] byNumber = new ulong[Colours];

    /// <param name="data">A stage that <see cref="IsSound"/>.</param>
    public OneStrokeMazeRules(StageEditData data)
    {
        Size = data.size;
        OneStrokeMazeHistory start = new() { King = { IsGoaled = true }, Pepe = { IsGoaled = true } };
        foreach (CellData cell in data.cells.Where(cell => IsOn(Size, cell.Pos) && cells[CellSet.IndexOf(cell.Pos)] is null))
        {
            ulong here = CellSet.Of(cell.Pos);
            cells[CellSet.IndexOf(cell.Pos)] = cell;
            byType[(int)cell.type] |= here;
            Floor |= cell.fType == FloorType.Blank ? 0 : here;
            Fixed |= cell.fType == FloorType.Fixed || cell.type is Type.Trap or Type.Switch ? here : 0;
            if (cell.typeId is >= 0 and < Colours)
            {
                byNumber[cell.typeId] |= here;
            }

            if (cell.type == Type.Player)
            {
                start[cell.typeId] = new OneStrokeMazeHistoryPlayerNode { Pos = cell.Pos, IsDirRight = cell.Pos.X < Size.X / 2 };
            }
        }

        Start = start with { SelectingPlayerId = start.King.IsOnBoard ? 0 : 1 };
    }

    public Cell Size { get; }

    public OneStrokeMazeHistory Start { get; }

    /// <summary>The cells that have a floor at the start.</summary>
    public ulong Floor { get; }

    /// <summary>Those that never crumble.</summary>
    public ulong Fixed { get; }

    public CellData this[Cell pos] => IsOn(Size, pos) ? cells[CellSet.IndexOf(pos)] : Nothing;

    /// <summary>Whether the board fits the screen, has every cell, a goal and somebody to walk there, and nothing that has no picture.</summary>
    public static bool IsSound(StageEditData data)
    {
        List<CellData> used = [.. data.cells.Where(cell => IsOn(data.size, cell.Pos)).DistinctBy(cell => cell.Pos)];
        List<CellData> walkers = used.FindAll(cell => cell.type == Type.Player);
        return data.size is { X: <= CellSet.MaxColumns, Y: <= CellSet.MaxRows } && used.Count == data.size.X * data.size.Y
            && walkers.Count > 0 && walkers.DistinctBy(cell => cell.typeId).Count() == walkers.Count
            && used.Exists(cell => cell.type is Type.Goal or Type.GoalLocked)
            && used.TrueForAll(cell => cell.type is Type.None or Type.Blank or Type.Fixed || (cell.fType != FloorType.Blank
                && (cell.type is Type.Enemy or Type.Sword or Type.OneWay || cell.typeId is >= 0 and < Colours)));
    }

    public static int HeartsOf(int enemyTypeId) => enemyTypeId switch { 4 => 3, 3 => 2, _ => 1 };

    /// <summary>Where an arrow pushes. One that points nowhere lets him stand while its floor goes.</summary>
    public static Cell WayOf(int arrowTypeId) => (Dir)arrowTypeId switch
    {
        Dir.Top => new Cell(0, 1),
        Dir.Right => new Cell(1, 0),
        Dir.Bottom => new Cell(0, -1),
        Dir.Left => new Cell(-1, 0),
        _ => default,
    };

    /// <summary>The cells that begin with such an item.</summary>
    public ulong All(Type type) => byType[(int)type];

    public ulong All(Type type, int typeId) => All(type) & byNumber[typeId];

    /// <summary>The gems of a colour that lie about. Enemies leave colour 0.</summary>
    public ulong Gems(in OneStrokeMazeHistory state, int colour) => (All(Type.Gem, colour) & ~state.Gone) | (colour == 0 ? All(Type.Enemy) & state.Loot : 0);

    /// <summary>The gems and enemies that keep the goals of a colour shut.</summary>
    public ulong Owed(in OneStrokeMazeHistory state, int colour) => Gems(state, colour) | (All(Type.Enemy) & ~state.Gone);

    /// <summary>Where a warp leads. Empty if it has no partner.</summary>
    public ulong PartnerOf(Cell warp) => FirstOf(All(Type.Warp, this[warp].typeId) & ~CellSet.Of(warp));

    /// <summary>How an item stands in a position. Its type tells the loot from what it came out of.</summary>
    public OneStrokeMazeHistoryNode NodeOf(in OneStrokeMazeHistory state, Cell pos, Type type) => type != this[pos].type
        ? new OneStrokeMazeHistoryNode(!state.Loot.Has(pos))
        : new OneStrokeMazeHistoryNode(state.Gone.Has(pos), type switch
        {
            Type.Enemy => Hearts(state, pos),
            Type.Trap => state.Open.Has(pos) ? 0 : 1,
            _ => state.Open.Has(pos) ? 1 : 0,
        });

    /// <summary>The neighbours on which the selected walker may step, even if it kills him.</summary>
    public ulong Targets(in OneStrokeMazeHistory state)
    {
        OneStrokeMazeHistoryPlayerNode walker = state.Walker;
        ulong locks = (All(Type.GoalLocked) & ~state.Open) | (All(Type.Treasure) & ~state.Gone);
        ulong barred = state.Occupied | state.Crumbled | (All(Type.Goal) & ~state.Open)
            | (walker.HasKey ? locks & ~byNumber[walker.KeyId] : locks)
            | (walker.HasItem ? All(Type.Sword) | All(Type.Key) : 0);
        ulong targets = CellSet.Around(walker.Footprint) & Floor & ~barred;
        for (ulong warps = targets & All(Type.Warp); warps != 0; warps &= warps - 1)
        {
            targets &= (PartnerOf(CellSet.First(warps)) & state.Occupied) == 0 ? targets : ~FirstOf(warps);
        }

        return targets;
    }

    /// <summary>The position after the selected walker has gone for a target.</summary>
    /// <param name="state">The position before.</param>
    /// <param name="target">One of the <see cref="Targets"/>.</param>
    /// <param name="beats">Is told what happens, in its order.</param>
    public OneStrokeMazeHistory Move(OneStrokeMazeHistory state, Cell target, List<OneStrokeMazeBeat>? beats = null)
    {
        ref OneStrokeMazeHistoryPlayerNode walker = ref state.SelectingPlayerId == 0 ? ref state.King : ref state.Pepe;
        state.SetPlayerLook(target);

        // Arrows on iron could push him round for ever.
        for (int pushes = 0; pushes < cells.Length; pushes++)
        {
            if (Use(ref state, ref walker, target) is { } use)
            {
                beats?.Add(new OneStrokeMazeBeat(use, target, state));
                if (use == Beat.Attack && this[walker.Pos].type == Type.OneWay)
                {
                    continue;
                }

                break;
            }

            Leave(ref state, walker.Pos);
            walker.Pos = target;
            beats?.Add(new OneStrokeMazeBeat(Beat.Walk, target, state));
            Beat? met = Arrive(ref state, ref walker);
            if (met is { } beat)
            {
                beats?.Add(new OneStrokeMazeBeat(beat, target, state));
            }

            if (met != Beat.OneWay)
            {
                break;
            }

            target += WayOf(this[target].typeId);
        }

        if (walker.IsGoaled && !state.IsComplete)
        {
            state.SelectingPlayerId = 1 - state.SelectingPlayerId;
        }

        return state;
    }

    /// <summary>What happens in the move from one position to the next. Nothing if only the other walker is selected.</summary>
    public List<OneStrokeMazeBeat> BeatsBetween(OneStrokeMazeHistory before, OneStrokeMazeHistory after)
    {
        List<OneStrokeMazeBeat> beats = [];
        foreach (Cell target in CellSet.All(Targets(before)).Where(target => Move(before, target) == after).Take(1))
        {
            Move(before, target, beats);
        }

        return beats;
    }

    private static bool IsOn(Cell size, Cell pos) => pos.X >= 0 && pos.Y >= 0 && pos.X < size.X && pos.Y < size.Y;

    private static ulong FirstOf(ulong set) => set & ~(set - 1);

    private int Hearts(in OneStrokeMazeHistory state, Cell pos) =>
        state.Gone.Has(pos) ? 0 : HeartsOf(this[pos].typeId) - (state.HitOnce.Has(pos) ? 1 : 0) - (state.HitTwice.Has(pos) ? 1 : 0);

    /// <summary>Strikes or unlocks from where he stands, if what he holds fits what is there.</summary>
    private Beat? Use(ref OneStrokeMazeHistory state, ref OneStrokeMazeHistoryPlayerNode walker, Cell target)
    {
        (CellData cell, ulong there) = (this[target], CellSet.Of(target));
        if (((state.Gone | state.Open) & there) != 0)
        {
            return null;
        }

        if (cell.type == Type.Enemy && walker.HasSword)
        {
            walker.HasSword = false;
            if (Hearts(state, target) == 1)
            {
                (state.Gone, state.Loot) = (state.Gone | there, state.Loot | there);
            }
            else
            {
                (state.HitOnce, state.HitTwice) = (state.HitOnce | there, state.HitTwice | (state.HitOnce & there));
            }

            return Beat.Attack;
        }

        if (cell.type is not (Type.GoalLocked or Type.Treasure) || !walker.HasKey || walker.KeyId != cell.typeId)
        {
            return null;
        }

        (walker.HasKey, walker.KeyId) = (false, 0);
        if (cell.type == Type.GoalLocked)
        {
            state.Open |= there;
            return Beat.OpenDoor;
        }

        (state.Gone, state.Loot) = (state.Gone | there, state.Loot | there);
        return Beat.OpenTreasure;
    }

    private void Leave(ref OneStrokeMazeHistory state, Cell pos)
    {
        if (this[pos].type == Type.Switch)
        {
            SetSwitchOn(ref state, pos, on: false);
        }

        ulong falls = CellSet.Of(pos) & ~Fixed;
        state.Crumbled |= falls;
        state.Gone |= falls & ~All(Type.None) & ~All(Type.Player);
    }

    private Beat? Arrive(ref OneStrokeMazeHistory state, ref OneStrokeMazeHistoryPlayerNode walker)
    {
        (CellData cell, ulong here) = (this[walker.Pos], CellSet.Of(walker.Pos));
        if ((Floor & ~state.Crumbled & here) == 0)
        {
            walker.IsDead = true;
            return Beat.Fall;
        }

        bool isLoot = (state.Loot & here) != 0;
        Type met = isLoot ? (cell.type == Type.Enemy ? Type.Gem : Type.Sword) : (state.Gone & here) != 0 ? Type.None : cell.type;
        if (met is Type.Gem or Type.Sword or Type.Key)
        {
            (state.Gone, state.Loot) = (state.Gone | here, state.Loot & ~here);
        }

        switch (met)
        {
            case Type.Gem:
                CheckDoorOpen(ref state, isLoot ? 0 : cell.typeId);
                return Beat.Gem;
            case Type.Goal or Type.GoalLocked when (state.Open & here) != 0:
                walker.IsGoaled = true;
                return Beat.Goal;
            case Type.Sword when !walker.HasItem:
                walker.HasSword = true;
                return Beat.Sword;
            case Type.Key when !walker.HasItem:
                (walker.HasKey, walker.KeyId) = (true, cell.typeId);
                return Beat.Key;
            case Type.Enemy or Type.Trap when (state.Open & here) == 0:
                walker.IsDead = true;
                return Beat.Trapped;
            case Type.Switch:
                SetSwitchOn(ref state, walker.Pos, on: true);
                return Beat.Switch;
            case Type.OneWay:
                return Beat.OneWay;
            case Type.Warp when PartnerOf(walker.Pos) is not 0 and var partner:
                Leave(ref state, walker.Pos);
                walker.Pos = CellSet.First(partner);
                return Beat.Warp;
            default:
                return null;
        }
    }

    private void CheckDoorOpen(ref OneStrokeMazeHistory state, int colour) => state.Open |= Owed(state, colour) == 0 ? All(Type.Goal, colour) & ~state.Gone : 0;

    /// <summary>The spikes come up again under whoever stands on the trap.</summary>
    private void SetSwitchOn(ref OneStrokeMazeHistory state, Cell pos, bool on)
    {
        ulong trap = FirstOf(All(Type.Trap, this[pos].typeId));
        ulong both = CellSet.Of(pos) | trap;
        state.Open = on ? state.Open | both : state.Open & ~both;
        state.King.IsDead |= !on && (state.King.Footprint & trap) != 0;
        state.Pepe.IsDead |= !on && (state.Pepe.Footprint & trap) != 0;
    }
}
