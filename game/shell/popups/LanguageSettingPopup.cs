namespace Tamsel;

/// <summary>The list of languages. The scene begins anew in the one that the player picks.</summary>
public sealed class LanguageSettingPopup : Dialog
{
    public List<LanguageButton> languageButtons = [];

    public override void Show(Action? callback)
    {
        base.Show(callback);
        UpdateLanguageButtons();
    }

    public void OnPressLanguageButton(LanguageButton button)
    {
        MessageManager.Instance.SaveLanguageSettings(button.language);
        MessageManager.Instance.SetLanguage(button.language);
        UpdateLanguageButtons();
        GameManager.Instance.ReloadScene("Game");
    }

    private void UpdateLanguageButtons() => languageButtons.ForEach(button => button.Mark(button.language == MessageManager.Instance.language));
}
