using Quorvik.UI;

namespace Tamsel;

/// <summary>The menu button that opens the settings.</summary>
public sealed class OptionMenu : SceneComponent
{
    /// <summary>A level that is running waits meanwhile.</summary>
    public void OnPressSettingButton()
    {
        Level? running = GameController.Instance?.RunningLevel is { IsPausing: false } level ? level : null;
        running?.Pause();
        Popup.Create<SettingPopup>(Common.SETTING_POPUP_PATH).Show(running is null ? null : running.Resume);
    }
}
