namespace Tamsel;

/// <summary>An enemy whose cargo makes the cannon that sinks it stronger or weaker.</summary>
public sealed class DefenseGamePowerup : BonusDefenseGameEnemy
{
    /// <summary>Says by how much.</summary>
    public Label? textVal;

    public override void Init(Cell pos, DefenseGameEnemyData data, DefenseGameController controller)
    {
        base.Init(pos, data, controller);
        textVal?.Object.Active = true;
    }

    protected override void Dead()
    {
        textVal?.Object.Active = false;
        base.Dead();
    }
}
