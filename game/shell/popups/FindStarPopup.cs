namespace Tamsel;

/// <summary>The panel of the header that celebrates a found star and leads back to the map.</summary>
public sealed class FindStarPopup : SceneComponent
{
    private const int MapMusic = 1;

    public void Show()
    {
        World.TimeScale = 1; // it stands still after the dialog in which the player has given up
        Object.Active = true;
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Cheer");
    }

    public void OnPressMapButton()
    {
        SoundManager.Instance.PlayBGM(MapMusic);
        UIManager.Instance.ShowMapWithFade(isShowCloseButton: false);
    }
}
