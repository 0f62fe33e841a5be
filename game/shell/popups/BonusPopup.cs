using System.Globalization;
using Tamsel.Data;

namespace Tamsel;

/// <summary>The panel of the header with the reward for a bonus stage. It is the player's from the first moment, and so is the win, whatever he
/// presses then.</summary>
public sealed class BonusPopup : SceneComponent
{
    public Label textBonus = null!;
    public Label textVideoButtonLabel = null!;
    public ClipPlayer anim = null!;

    public void Show()
    {
        Object.Active = true;
        textBonus.Text = $"+{Config.BonusLevelGem}";
        MessageManager messages = MessageManager.Instance;
        messages.SetMessage(textVideoButtonLabel, messages.GetMessage(45, "n", Config.BonusLevelVideoVal.ToString(CultureInfo.InvariantCulture)));
        anim.Play("Show");
        AddGem(Config.BonusLevelGem);
    }

    public void OnPressReceiveButton()
    {
        UIManager.Instance.UpdateHeader(anim: true);
        SoundManager.Instance.PlaySE("Cash");
        UIManager.Instance.ShowCheckButton();
        Object.Active = false;
    }

    /// <summary>A stage gives its reward once.</summary>
    private static void AddGem(int n)
    {
        LevelData data = GameController.Instance.level.data;
        if (!User.Instance.IsCleared(data.stage))
        {
            User.Instance.AddGem(n);
            User.Instance.StageCleared(data);
        }
    }
}
