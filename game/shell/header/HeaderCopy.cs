namespace Tamsel;

/// <summary>Looks like the header but lies in the level, so that things can be taken out of it. The real one gives way to it.</summary>
public sealed class HeaderCopy : SceneComponent
{
    public LevelInfo levelInfo = null!;

    public void OnPressGemButton() => UIManager.Instance?.OnPressGemButton();

    public void OnPressHeader() => UIManager.Instance?.OnPressHeader();

    protected override void StartStep()
    {
        UIManager.Instance?.HideLevelInfo();
        UIManager.Instance?.HideGemInfo();
        if (Object.GetAbove<Level>() is { } level)
        {
            levelInfo.Show(level.data);
        }
    }
}
