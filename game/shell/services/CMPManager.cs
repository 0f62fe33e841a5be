namespace Tamsel;

/// <summary>Asks for consent where somebody collects data. Here nobody does, so every answer is there at once.</summary>
public sealed class CMPManager : SceneSingleton<CMPManager>
{
    /// <summary>Whether the player is being asked.</summary>
    public bool IsActive => false;

    /// <summary>Whether rules about consent hold where the player lives.</summary>
    public bool IsEEAArea => false;

    public void InitConsentInformation()
    {
    }

    public void ShowPrivacyOptionsForm()
    {
    }
}
