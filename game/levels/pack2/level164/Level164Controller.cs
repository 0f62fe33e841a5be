namespace Tamsel;

/// <summary>The door that three sums open.</summary>
public sealed class Level164Controller : PanelDoorController
{
    public CalcGameController calcGame = null!;

    protected override bool IsSolved => calcGame.IsComplete;
}
