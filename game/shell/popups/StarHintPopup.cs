using System.Globalization;
using Tamsel.Data;

namespace Tamsel;

/// <summary>The hint for the hidden star, with or without a picture. Who has had enough of looking can have the star.</summary>
public sealed class StarHintPopup : Dialog
{
    public SceneObject window = null!;
    public Label textMessage = null!;

    /// <summary>Only in the template with a picture.</summary>
    public Image? image;
    public Button buttonGiveup = null!;
    public SceneObject giveupButtonPrice = null!;
    public Label giveupButtonPriceText = null!;

    /// <summary>Whether he has taken it. Then the level does not go on.</summary>
    public bool IsGiveUpSeleced { get; private set; }

    /// <param name="data">The running level.</param>
    public void Init(LevelData data)
    {
        if (MessageManager.Instance.language == MessageManager.Language.ja)
        {
            textMessage.BestFit = Vector2.Zero;
        }

        MessageManager.Instance.SetMessage(textMessage, data.StarHintMessageId);
        if (image is not null)
        {
            image.Sprite = ResourceManager.LoadSprite(data.HintImagePath(1, isStar: true));
        }

        giveupButtonPriceText.Text = Config.StarGiveupPrice.ToString(CultureInfo.InvariantCulture);
        buttonGiveup.Interactable = giveupButtonPrice.Active = !User.Instance.IsStarAquired(data.stage);
    }

    /// <summary>The hint makes room for the question, and comes back if the answer is no.</summary>
    public void OnPressGiveupButton()
    {
        StarGiveupPopup question = Create<StarGiveupPopup>(Common.STAR_GIVEUP_PATH);
        question.Init();
        window.Active = false;
        question.Show(() =>
        {
            IsGiveUpSeleced = question.IsGiveUpSeleced;
            window.Active = !IsGiveUpSeleced;
            if (IsGiveUpSeleced)
            {
                Hide();
            }
        });
    }
}
