namespace Tamsel;

/// <summary>A language, called as those who speak it call it.</summary>
public sealed class LanguageButton : SceneComponent
{
    public MessageManager.Language language;
    public SceneObject checkMark = null!;
    public Sprite spriteOn = null!;
    public Sprite spriteOff = null!;

    public static int NameOf(MessageManager.Language language) => (int)Common.MessageId.Language + (int)language;

    public void OnPressButton() => Object.GetAbove<LanguageSettingPopup>()!.OnPressLanguageButton(this);

    /// <summary>The present language cannot be chosen again.</summary>
    public void Mark(bool isPresent)
    {
        checkMark.Active = isPresent;
        Get<Image>()!.Sprite = isPresent ? spriteOn : spriteOff;
        Get<Button>()!.Enabled = !isPresent;
    }
}
