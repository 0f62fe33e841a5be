using Quorvik.UI;

namespace Tamsel;

/// <summary>A level that asks for all goat coins or all fairies, and offers a hint for each one that is missing.</summary>
public abstract class CollectibleGate : SceneComponent
{
    public string hintConfirmPopupTemplate = "GoatCoinHintConfirmPopup";

    /// <summary>The hint of a level is the message with this number plus the level's.</summary>
    private const int FirstHint = 5000;

    protected static Level level => GameController.Instance.level;

    protected abstract GoatCoinHintConfirmPopup.Type Wanted { get; }

    private bool WantsFairies => Wanted == GoatCoinHintConfirmPopup.Type.Fairy;

    public void OnPressHintButton(int hidingLevel)
    {
        level.Pause();
        if (WantsFairies ? User.Instance.IsFairyHintUsed(hidingLevel) : User.Instance.IsGoatCoinHintUsed(hidingLevel))
        {
            ShowHintPopup(hidingLevel);
            return;
        }

        GoatCoinHintConfirmPopup offer = Popup.Create<GoatCoinHintConfirmPopup>(hintConfirmPopupTemplate);
        offer.ShowHintPopup = ShowHintPopup;
        offer.Init(hidingLevel, Wanted);
        offer.Show();
    }

    public void ShowHintPopup(int hidingLevel)
    {
        int stage = LevelMaster.Instance.db.StageOf(hidingLevel);
        int title = (int)(WantsFairies ? Common.MessageId.FairyHint : Common.MessageId.GoatCoin);
        MessageManager messages = MessageManager.Instance;
        MessagePopup hint = MessagePopup.Create(messages.GetMessage(FirstHint + hidingLevel), messages.GetMessage(title, "n", $"{stage}"), null);
        StageMap.SoughtStage = stage;
        hint.SetOpenSound("Solved2");
        hint.Show(level.Resume);
    }
}
