/*
 * Holds the sound settings in memory and writes them through to the preferences. The initial
 * values are read once, on construction, and go straight into the fields without a write.
 */
using Platform.Resources;

namespace Quorvik.Engine;

/// <summary>How loud the player likes it, and whether the device may shake. Every change is kept at once.</summary>
public sealed class SoundSettings(Preferences preferences)
{
    private const string BgmVolume = "SoundSetting_Bgm_Volume";
    private const string SeVolume = "SoundSetting_Se_Volume";
    private const string BgmMute = "SoundSetting_Bgm_Mute";
    private const string SeMute = "SoundSetting_Se_Mute";
    private const string VibrationOn = "SoundSetting_Vibration_On";

    /// <summary>
    /// Without an entry the volume is 1. The limits apply to what is loaded, so a stored 1.5 comes
    /// out as 1; a value set later is kept as given.
    /// </summary>
    public float bgmVolume { get; set => preferences.Set(BgmVolume, field = value); } = Math.Clamp(preferences.GetFloat(BgmVolume, 1), 0, 1);

    public float seVolume { get; set => preferences.Set(SeVolume, field = value); } = Math.Clamp(preferences.GetFloat(SeVolume, 1), 0, 1);

    public bool isBGMMute { get; set => preferences.Set(BgmMute, (field = value) ? 1 : 0); } = preferences.GetInt(BgmMute) == 1;

    public bool isSeMute { get; set => preferences.Set(SeMute, (field = value) ? 1 : 0); } = preferences.GetInt(SeMute) == 1;

    /// <summary>
    /// Unlike the mutes, this is on until a 0 is stored.
    /// </summary>
    public bool isVibration { get; set => preferences.Set(VibrationOn, (field = value) ? 1 : 0); } = preferences.GetInt(VibrationOn, 1) == 1;
}
