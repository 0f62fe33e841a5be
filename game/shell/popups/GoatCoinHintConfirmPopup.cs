using static Tamsel.Common;

namespace Tamsel;

/// <summary>Offers the hint for a coin or a fairy that hides in another level.</summary>
public sealed class GoatCoinHintConfirmPopup : HelpOffer
{
    public SceneObject coin = null!;
    public SceneObject fairy = null!;

    private int level;
    private Type type;

    public enum Type
    {
        GoatCoin,
        Fairy,
    }

    /// <summary>Shows the hint for a level, and lets the running one go on afterwards.</summary>
    public Action<int> ShowHintPopup { get; set; } = _ => { };

    public void Init(int level, Type type)
    {
        (this.level, this.type) = (level, type);
        (coin.Active, fairy.Active) = (type == Type.GoatCoin, type == Type.Fairy);
        MessageId question = type == Type.Fairy ? MessageId.FairyHintConfirm : MessageId.CoinHintConfirm;
        Ask(MessageManager.Instance.GetMessage((int)question, "n", $"{LevelMaster.Instance.db.StageOf(level)}"), Config.HintPrice2);
    }

    protected override void Record()
    {
        if (type == Type.Fairy)
        {
            User.Instance.UseFairyHint(level);
        }
        else
        {
            User.Instance.UseGoatCoinHint(level);
        }
    }

    protected override void ShowHint() => ShowHintPopup(level);
}
