using Quorvik.UI;
using Tamsel.Data;

namespace Tamsel;

/// <summary>A list of all levels, for authors.</summary>
public sealed class LevelSelectPopup : Popup
{
    /// <summary>The first button is copied for every further level.</summary>
    public List<LevelSelectButton> buttons = [];

    public override void Show(Action? callback)
    {
        base.Show(callback);
        GameController.Instance.RunningLevel?.Pause();
        List<LevelData> rows = LevelMaster.Instance.db.datas;
        for (int i = 0; i < rows.Count; i++)
        {
            if (i == buttons.Count)
            {
                buttons.Add(buttons[0].Object.Clone().Get<LevelSelectButton>()!);
            }

            buttons[i].Init(rows[i]);
        }
    }

    public override void Hide()
    {
        GameController.Instance.RunningLevel?.Resume();
        base.Hide();
    }
}
