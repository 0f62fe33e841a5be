namespace Tamsel;

/// <summary>One of the six coins for Mammon's gate. The template GoatCoin has it wired; a derived class goes on GoatCoinLooks.</summary>
public class GoatCoin : Collectible
{
    /// <summary>Has the state "Aquired".</summary>
    public SimpleAnimationController anim = null!;

    public Action<GoatCoin>? aquiredAction { get; set; }

    protected override bool IsOwned => User.Instance.IsGoatCoin(id);

    protected override bool IsSetComplete => User.Instance.IsCompleteGoatCoin;

    public void Vanish()
    {
        WriteCount(User.Instance.GoatCoins, Common.NUM_GOAT_COIN);
        anim.PlayAnim("Aquired", () => Object.Active = false);
    }

    protected override bool Save() => User.Instance.AquireGoatCoin(id);

    protected override void OnTaken()
    {
        aquiredAction?.Invoke(this);
        Vanish();
    }
}
