namespace Tamsel;

/// <summary>What the player does in one turn: he drags the cannon of a column or slot to a column, or he presses a slot's button.</summary>
public readonly record struct DefenseGameMove(int From, int To)
{
    public static DefenseGameMove Add => new(DefenseGamePlayerData.ReserveSlot, DefenseGamePlayerData.ReserveSlot);

    public static DefenseGameMove Charge => new(DefenseGamePlayerData.LaserSlot, DefenseGamePlayerData.LaserSlot);

    public bool IsDrag => To >= 0;
}
