namespace Tamsel;

/// <summary>A friend who goes back to the reserve after his blow, until he has struck so many times.</summary>
public sealed class MultiAttackTacticsUnit : TacticsUnit
{
    /// <summary>The blows he has left.</summary>
    public int numAttack = 2;

    /// <summary>Counts them, as long as there are several.</summary>
    public Label text = null!;

    public override void InitUnit(TacticsBoard board)
    {
        base.InitUnit(board);
        UpdateText();
    }

    public override void OnAttackEnd()
    {
        if (--numAttack > 0)
        {
            UpdateText();
            board.CallBack(this);
            PlaySound("Reset");
            SetInputState(true); // his clip, whose end would do it, may have been cut short
        }
    }

    private void UpdateText() => (text.Text, text.Enabled) = ($"x{numAttack}", numAttack > 1);
}
