/*
 * Init fills the dialog from the level's data: the id picks the message and the picture, and goes
 * into the title as a number.
 */
using System.Globalization;
using Tamsel.Data;

namespace Tamsel;

/// <summary>A hint with a picture.</summary>
public sealed class HintImagePopup : Dialog
{
    public Label textTitle = null!;
    public Label textMessage = null!;
    public Image image = null!;

    /// <param name="data">The running level.</param>
    /// <param name="id">1 or 2.</param>
    public void Init(LevelData data, int id)
    {
        MessageManager messages = MessageManager.Instance;
        string title = messages.GetMessage((int)Common.MessageId.Hint, "n", id.ToString(CultureInfo.InvariantCulture));
        messages.SetMessage(textTitle, title);
        // Any id but 1 gets the second message, while the picture path below takes the id as it
        // is.
        messages.SetMessage(textMessage, id == 1 ? data.GetHint1MessageId() : data.GetHint2MessageId());
        image.Sprite = ResourceManager.LoadSprite(data.HintImagePath(id, isStar: false));
    }
}
