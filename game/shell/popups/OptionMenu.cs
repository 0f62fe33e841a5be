using Quorvik.UI;

namespace Tamsel;

/// <summary>The menu button that opens the settings.</summary>
public sealed class OptionMenu : SceneComponent
{
    public void OnPressSettingButton() => Popup.Create<SettingPopup>(Common.SETTING_POPUP_PATH).Show();
}
