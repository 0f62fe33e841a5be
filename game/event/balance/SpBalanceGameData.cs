namespace Tamsel.Data;

/// <summary>The record of an event's balance game. Weights and answers stand in the template.</summary>
public sealed class SpBalanceGameData
{
    public int id;
}
