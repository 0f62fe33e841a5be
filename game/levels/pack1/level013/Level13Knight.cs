/*
 * Plays the knight's side of a duel with the ork. Act locks both buttons and starts an animation;
 * Attack then asks the ork whether the blow lands, and AttackEnd reads the stamina that Attack
 * left, so it has to run afterwards. The ork's blows come in through Attacked, and DamageEnd
 * settles whether the duel goes on.
 */
namespace Tamsel;

/// <summary>Strikes and jumps when the player presses the buttons. Only in the air he is safe.</summary>
public sealed class Level13Knight : Duelist
{
    private const int Breath = 3;

    public Level13Ork ork = null!;
    public Button attackButton = null!;
    public Button jumpButton = null!;
    public SceneObject shadow = null!;

    /// <summary>How many blows of his can still be parried.</summary>
    public int stamina = Breath;

    private bool isJumping;

    /// <summary>Whether the duel is decided.</summary>
    public bool IsLevelEnd { get; set; }

    private bool canAttack => attackButton.Interactable;

    private bool canJump => jumpButton.Interactable;

    public void PlayDefaultAnim()
    {
        // A jump cut off before EndJump would otherwise leave him untouchable.
        isJumping = false;
        EnableAction();
        PlayAnim("Default");
    }

    public void EnableAction()
    {
        // Once the duel is decided the buttons stay locked, even if the default animation plays
        // again.
        if (!IsLevelEnd)
        {
            attackButton.Interactable = jumpButton.Interactable = true;
        }
    }

    public void DisableAction() => attackButton.Interactable = jumpButton.Interactable = false;

    public void OnPressAttackButton() => Act(canAttack, "Attack");

    public void OnPressJumpButton() => Act(canJump, "Jump");

    public void StartJump()
    {
        PlaySound("Select2");
        isJumping = true;
    }

    public void EndJump()
    {
        PlaySound("Landing");
        isJumping = false;
    }

    /// <summary>His blow lands, or not.</summary>
    public void Attack()
    {
        if (ork.Attacked())
        {
            PlaySound("Hit2");
            stamina = Breath;
        }
        else
        {
            // Three parried blows in a row use him up, from 3 to 0; a hit or a dodged blow refills
            // it.
            stamina--;
        }
    }

    public void AttackEnd()
    {
        if (stamina > 0)
        {
            PlayDefaultAnim();
            return;
        }

        // Until PlayDefaultAnim or EnableAction unlocks the buttons he cannot jump, so the ork's
        // blows land.
        isJumping = false;
        stamina = Breath;
        DisableAction();
        PlaySound("Lose");
        PlayAnim("Tired");
    }

    /// <summary>The ork's blow arrives. Tells whether it lands.</summary>
    public bool Attacked()
    {
        // The false makes the ork stagger in its own AttackEnd, which opens it to a blow.
        if (isJumping)
        {
            stamina = Breath;
            return false;
        }

        DisableAction();
        IsLevelEnd = Damage(1);
        return true;
    }

    public void DamageEnd()
    {
        if (hp > 0)
        {
            PlayDefaultAnim();
            return;
        }

        ork.PlayWinAnim();
        GiveIn();
    }

    public void Lose()
    {
        GameController game = GameController.Instance;
        shadow.Active = false;
        game.level.Failed(game.ReloadLevel);
    }

    protected override void StartStep()
    {
        base.StartStep();
        PlayDefaultAnim();
    }

    private void Act(bool isAllowed, string state)
    {
        if (!IsLevelEnd && isAllowed)
        {
            DisableAction();
            PlayAnim(state);
        }
    }
}
