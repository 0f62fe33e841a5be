using System.Globalization;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>Offers one of the two hints of the level.</summary>
public sealed class HintConfirmPopup : HelpOffer
{
    public Label textNumber = null!;
    public SceneObject gem = null!;

    private int id;

    private static int Stage => GameController.Instance.level.data.stage;

    /// <param name="id">1 or 2. Both are free in the first stage.</param>
    public void Init(int id)
    {
        this.id = id;
        string number = id.ToString(CultureInfo.InvariantCulture);
        textNumber.Text = number;
        int price = Config.IsFreeHintLevel1 && Stage == 1 ? 0 : id == 1 ? Config.HintPrice1 : Config.HintPrice2;
        gem.Active = price > 0;
        Ask(MessageManager.Instance.GetMessage((int)MessageId.HintConfirmPopup, "n", number), price);
    }

    protected override void Record() => User.Instance.UseHint(Stage, id);

    protected override void ShowHint() => UIManager.Instance.ShowHintPopup(id);
}
