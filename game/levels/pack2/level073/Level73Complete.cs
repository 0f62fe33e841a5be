/*
 * Show must come before Play, for it fetches the timeline that Play runs; the level is completed
 * in the callback given to PlayDirector.
 */
namespace Tamsel;

/// <summary>The cut-scene in which the castle sinks.</summary>
public sealed class Level73Complete : SceneComponent
{
    private const int EndingMessage = 88;

    private Timeline director = null!;

    public void Show()
    {
        SoundManager.Instance.StopBGM();
        Object.Active = true;
        director = Get<Timeline>()!;
    }

    public void Play() => GameController.Instance.PlayDirector(director, () => GameController.Instance.level.CompleteDark(EndingMessage));
}
