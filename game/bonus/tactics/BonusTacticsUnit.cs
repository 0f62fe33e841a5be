namespace Tamsel;

/// <summary>A friend of the tactics bonus game. The next one can be picked up while he strikes.</summary>
public sealed class BonusTacticsUnit : TacticsUnit
{
    /// <summary>Charlotte has one, until the player has called somebody back with her in an earlier stage.</summary>
    public SceneObject? howtoButton;

    private bool isShowHowtoButton;

    public override void InitUnit(TacticsBoard board)
    {
        isShowHowtoButton = !Common.GetFlag(Common.PLAYERPREF_BONUSGAME_TACTICS_PRINCESS_USED);
        base.InitUnit(board);
    }

    public override void Attack() => friend.anim.PlayAnim("Strike", OnPlayAnim);

    public void OnPressPrincessHowtoButton() => (board as BonusTacticsGame)?.ShowPrincessHowtoPopup();

    protected override void ShowInReserve(bool isWaiting)
    {
        base.ShowInReserve(isWaiting);
        howtoButton?.Active = isWaiting && isShowHowtoButton;
    }
}
