/*
 * Binds a row of the level table to a list button, whose press makes that row's level current
 * before the scene changes.
 */
using System.Globalization;
using Tamsel.Data;

namespace Tamsel;

/// <summary>A button of the authors' level list, which opens one level.</summary>
public sealed class LevelSelectButton : SceneComponent
{
    public Label label = null!;

    private LevelData data = null!;

    public void Init(LevelData data)
    {
        this.data = data;
        label.Text = data.level.ToString(CultureInfo.InvariantCulture);
    }

    public void OnPressButton()
    {
        User.Instance.SetCurrentLevel(data.level);
        // The list paused the running level, and Resume restores the time scale.
        GameController.Instance.RunningLevel?.Resume();
        GameManager.Instance.SwitchScene("Game");
    }
}
