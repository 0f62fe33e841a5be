namespace Corvane;

/// <summary>A position: all that can change in a stage. The numbers are sets of cells (<see cref="CellSet"/>).</summary>
public record struct OneStrokeMazeHistory
{
    public OneStrokeMazeHistoryPlayerNode King;
    public OneStrokeMazeHistoryPlayerNode Pepe;
    public int SelectingPlayerId;

    /// <summary>Floor that has fallen into the pit.</summary>
    public ulong Crumbled;

    /// <summary>Cells whose item is taken, beaten, or has fallen with its floor.</summary>
    public ulong Gone;

    /// <summary>Where the gem of an enemy or the sword of a chest has come out and still lies.</summary>
    public ulong Loot;

    /// <summary>Open goals, pressed switches, and the traps that these hold down.</summary>
    public ulong Open;
    public ulong HitOnce;
    public ulong HitTwice;

    /// <summary>The selected one.</summary>
    public readonly OneStrokeMazeHistoryPlayerNode Walker => this[SelectingPlayerId];

    /// <summary>The cells on which somebody stands.</summary>
    public readonly ulong Occupied => King.Footprint | Pepe.Footprint;

    public readonly bool IsFailed => King.IsDead || Pepe.IsDead;

    public readonly bool IsComplete => King.IsGoaled && Pepe.IsGoaled;

    public OneStrokeMazeHistoryPlayerNode this[int id]
    {
        readonly get => id == 0 ? King : Pepe;
        set => (id == 0 ? ref King : ref Pepe) = value;
    }

    /// <summary>The selected walker turns towards a cell, unless it is straight above or below him.</summary>
    public void SetPlayerLook(Cell to) => this[SelectingPlayerId] = Walker with { IsDirRight = to.X == Walker.Pos.X ? Walker.IsDirRight : to.X > Walker.Pos.X };
}

/// <summary>A walker in a position. One who has no part in the stage counts as through the goal.</summary>
public record struct OneStrokeMazeHistoryPlayerNode
{
    public Cell Pos;
    public int KeyId;
    public bool HasSword;
    public bool HasKey;
    public bool IsGoaled;
    public bool IsDead;
    public bool IsDirRight;

    public readonly bool HasItem => HasSword || HasKey;

    public readonly bool IsOnBoard => !IsGoaled && !IsDead;

    public readonly ulong Footprint => IsOnBoard ? CellSet.Of(Pos) : 0;
}

/// <summary>A cell or an item in a position.</summary>
/// <param name="IsDead">Whether it is not there.</param>
/// <param name="val">An enemy's hearts; 1 for an open goal, and for a switch or trap that is on.</param>
public readonly record struct OneStrokeMazeHistoryNode(bool IsDead, int val = 0);
