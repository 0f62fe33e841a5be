using System.Globalization;

namespace Tamsel;

/// <summary>Offers the solution of a bonus stage for its price.</summary>
public sealed class BonusGameHintConfirmPopup : Dialog
{
    public Label textMessage = null!;
    public Label textButtonLabel = null!;
    public Label textPrice = null!;

    private const int ButtonMessage = 65;

    /// <summary>Whether the player has said yes.</summary>
    public bool IsHintUsed { get; private set; }

    public void Init(BonusGameLevel level)
    {
        textPrice.Text = level.HintPrice.ToString(CultureInfo.InvariantCulture);
        MessageManager.Instance.SetMessage(textMessage, (int)Common.MessageId.HowToSolve);
        MessageManager.Instance.SetMessage(textButtonLabel, ButtonMessage);
    }

    public void OnPressYesButton()
    {
        IsHintUsed = true;
        Hide();
    }
}
