using Tamsel.Data;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>The plate in the header: which stage this is and what it is called.</summary>
public sealed class LevelInfo : SceneComponent
{
    public SceneObject plate = null!;
    public Label textLv = null!;

    /// <summary>It has room for two lines, which a long title takes by itself.</summary>
    public Label textTitle = null!;

    /// <summary>They mark how much of a level is inspiration and how much reasoning.</summary>
    public List<SceneObject> pins = [];

    public void Show(LevelData data)
    {
        MessageManager messages = MessageManager.Instance;
        (MessageId word, int number) = data.IsBonusLevel ? (MessageId.Bonus, data.bonusStageId) : (MessageId.LevelOnly, data.stage);
        messages.SetMessage(textLv, $"{messages.GetMessage((int)word)} {number}");
        messages.SetMessage(textTitle, data.GetTitleMessageId());
        for (int i = 0; i < pins.Count; i++)
        {
            pins[i].Active = data.IRScore == i + 1;
        }
    }
}
