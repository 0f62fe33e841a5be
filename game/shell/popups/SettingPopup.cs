/*
 * Show lays out the window, and UpdateSoundView copies the state of SoundManager and the device
 * onto the two switches. That runs after a press and again in every frame, so the switches also
 * follow changes made elsewhere, such as by the M key. The popup keeps no sound state of its own.
 */
namespace Tamsel;

/// <summary>Sound, vibration and language.</summary>
public sealed class SettingPopup : Dialog
{
    public Label languageLabel = null!;
    public SettingToggleButton soundButton = null!;
    public SettingToggleButton vibrationButton = null!;

    /// <summary>The way to the privacy options, where rules about them hold.</summary>
    public SceneObject GDPRPanel = null!;

    private static SoundManager Sounds => SoundManager.Instance;

    /// <summary>The M key has silenced everything, or this switch has.</summary>
    private bool IsSilent => World.Device.IsSilenced || Sounds.IsBGMMute();

    public override void Show(Action? callback)
    {
        base.Show(callback);
        GDPRPanel.Active = Config.IsShowCMP && CMPManager.Instance is { IsEEAArea: true };
        // Without the panel the window loses the panel's height. The change is relative to the
        // present size, so it counts on one Show per instance.
        popup.Area.SizeDelta -= GDPRPanel.Active ? Vector2.Zero : new Vector2(0, GDPRPanel.Transform.Area.Size.Y);
        MessageManager.Instance.SetMessage(languageLabel, LanguageButton.NameOf(MessageManager.Instance.language));
        UpdateSoundView();
    }

    /// <summary>Music and effects go together.</summary>
    public void OnPressSoundButton()
    {
        // Taken before the lines below change anything: if the device alone is silenced, IsSilent
        // is true, mute becomes false, and one press unmutes music and effects.
        bool mute = !IsSilent;
        World.Device.IsMuted = false;
        Sounds.SetBGMMute(mute);
        Sounds.SetSeMute(mute);
        Sounds.PlaySE("Select");
        UpdateSoundView();
    }

    public void OnPressVibrationButton()
    {
        Sounds.SetVibration(!Sounds.IsVibrationOn);
        Sounds.PlaySE("Select");
        GameController.Instance?.VibrationNope();
        UpdateSoundView();
    }

    public void OnPressLanguageButton() => Create<LanguageSettingPopup>(Common.LANGUAGE_SETTING_POPUP_PATH).Show();

    public void OnPressGDPRButton() => CMPManager.Instance?.ShowPrivacyOptionsForm();

    protected override void FrameStep()
    {
        base.FrameStep();
        UpdateSoundView();
    }

    private void UpdateSoundView()
    {
        soundButton.Turn(!IsSilent);
        vibrationButton.Turn(Sounds.IsVibrationOn);
    }
}
