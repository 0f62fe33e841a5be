namespace Tamsel;

/// <summary>A picture with writing on it, in the player's language if somebody has painted it, or else in English.</summary>
public sealed class LocalizeImage : SceneComponent
{
    public string imageName = "";

    /// <summary>Those that have their own.</summary>
    public List<MessageManager.Language> languages = [];

    protected override void CreateStep()
    {
        MessageManager.Language language = MessageManager.Instance.language;
        MessageManager.Language painted = languages.Contains(language) ? language : MessageManager.Language.en;
        Get<Image>()!.Sprite = ResourceManager.LoadSprite($"{Common.LOCALIZE_IMAGE_PATH}{imageName}/{imageName}_{painted}");
    }
}
