namespace Tamsel;

/// <summary>The panel of the header that celebrates a found star and leads back to the map.</summary>
public sealed class FindStarPopup : SceneComponent
{
    private const int MapMusic = 1;
    private const float FlightTime = 0.6f;

    /// <summary>The star on the ribbon, hidden.</summary>
    public SceneObject star = null!;

    /// <param name="found">The picture of the star in the scene, which flies onto the ribbon.</param>
    public void Show(SpriteRenderer? found = null)
    {
        World.TimeScale = 1; // it stands still after the dialog in which the player has given up
        Object.Active = true;
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Cheer");
        if (found is { Object.ActiveInScene: true })
        {
            StartRoutine(CoPin(found));
        }
    }

    public void OnPressMapButton()
    {
        SoundManager.Instance.PlayBGM(MapMusic);
        UIManager.Instance.ShowMapWithFade(isShowCloseButton: false);
    }

    private IEnumerator CoPin(SpriteRenderer found)
    {
        yield return null; // the ribbon takes its place
        (Transform flying, Vector3 goal, Vector3 size) = (star.Transform, star.Transform.Position, star.Transform.LocalScale);
        (Vector3 start, Vector3 startSize) = (World.Camera.WorldToScreen(found.Transform.Position).AsVector3(), found.Transform.LocalScale);
        (found.Object.Active, star.Active) = (false, true);
        yield return Tween.Over(FlightTime, done =>
        {
            flying.Position = Vector3.Lerp(start, goal, done);
            flying.LocalScale = Vector3.Lerp(startSize, size, done);
        });
    }
}
