using System.Globalization;

namespace Tamsel;

/// <summary>Asks a stuck player whether he wants help. The level waits until he has said no, or has seen it.</summary>
public abstract class HelpOffer : Dialog
{
    public Label textMessage = null!;
    public Label textPrice = null!;

    private int price;
    private bool isShowHint;

    /// <summary>What he takes is recorded before he sees it: it stays his if the game ends there.</summary>
    public void OnPressYesButton()
    {
        Record();
        User.Instance.UseGem(price);
        UIManager.Instance.RefreshView();
        ShowHint();
        isShowHint = true;
        Hide();
    }

    protected void Ask(string question, int price)
    {
        this.price = price;
        MessageManager messages = MessageManager.Instance;
        messages.SetMessage(textMessage, question);
        textPrice.Text = price == 0 ? messages.GetMessage((int)Common.MessageId.Free) : price.ToString(CultureInfo.InvariantCulture);
    }

    protected abstract void Record();

    /// <summary>Whoever shows it lets the level go on afterwards.</summary>
    protected abstract void ShowHint();

    protected override void OnClosed()
    {
        base.OnClosed();
        if (!isShowHint)
        {
            GameController.Instance.level.Resume();
        }
    }
}
