using System.Globalization;

namespace Tamsel;

/// <summary>Hands the star over to whoever does not want to look for it.</summary>
public sealed class StarGiveupPopup : Dialog
{
    public Label textPrice = null!;

    /// <summary>Whether he has taken it.</summary>
    public bool IsGiveUpSeleced { get; private set; }

    public void Init() => textPrice.Text = Config.StarGiveupPrice.ToString(CultureInfo.InvariantCulture);

    public void OnPressYesButton()
    {
        User.Instance.UseGem(Config.StarGiveupPrice);
        UIManager.Instance.RefreshView();
        GameController.Instance.level.ForceAquireStar();
        IsGiveUpSeleced = true;
        Hide();
    }
}
