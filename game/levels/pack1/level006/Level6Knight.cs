namespace Tamsel;

/// <summary>Strikes when the player presses the button, and guards by himself while he has nothing else to do.</summary>
public sealed class Level6Knight : Duelist
{
    private const int Breath = 3;

    public Level6Goblin goblin = null!;
    public Button attackButton = null!;
    public Level level = null!;
    public Star star = null!;

    /// <summary>How many blows he can still miss.</summary>
    public int stamina = Breath;

    private bool canAttack;
    private bool canDefense;

    /// <summary>Whether the duel is decided.</summary>
    public bool IsLevelEnd { get; set; }

    public void PlayDefault()
    {
        PlayAnim("Default");
        EnableAttack();
    }

    public void EnableAttack()
    {
        if (!IsLevelEnd)
        {
            canAttack = canDefense = true;
        }
    }

    public void DisableAttack() => canAttack = canDefense = false;

    public void EnableDefense() => canDefense = true;

    public void DisableDefense() => canDefense = false;

    public void ButtonDisable() => attackButton.Interactable = false;

    public void OnPressButton()
    {
        if (!level.disableInput && !IsLevelEnd && canAttack)
        {
            DisableAttack();
            PlayAnim("Attack");
        }
    }

    /// <summary>His blow lands, or not.</summary>
    public void Attack() => stamina = goblin.Attacked() ? Breath : stamina - 1;

    public void AttackEnd()
    {
        if (stamina > 0)
        {
            PlayDefault();
            return;
        }

        DisableAttack();
        stamina = Breath;
        PlayAnim("Tired");
        goblin.ChanceTime();
    }

    /// <summary>The goblin's blow arrives. Whoever looks for the star finds it by the first one that hurts.</summary>
    public void Attacked()
    {
        bool isGuarded = canDefense;
        DisableAttack();
        if (isGuarded)
        {
            PlayAnim("Guard");
            GameController.Instance.VibrationPeek();
            stamina = Breath;
        }
        else if (level.IsStarMode)
        {
            Damage(0);
            star.StartAction(0, null);
            IsLevelEnd = true;
            ButtonDisable();
        }
        else
        {
            IsLevelEnd = Damage(1);
        }
    }

    public void DamageEnd()
    {
        if (hp > 0)
        {
            PlayDefault();
            return;
        }

        DisableAttack();
        goblin.PlayAnim("Win");
        GiveIn();
        PlaySound("Shock");
    }

    public void Lose() => level.LoseAndReload();

    protected override void StartStep()
    {
        base.StartStep();
        PlayDefault();
    }
}
