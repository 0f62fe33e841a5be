using Platform.Sounds;

namespace Tamsel;

/// <summary>Leads away from a level that was skipped. It counts frames, because the level stands still.</summary>
public sealed class LevelSkipper : SceneComponent
{
    public CanvasGroup fade = null!;
    public Sound? sound;

    private const int Frames = 60;

    private int? cnt;

    public void StartSkip()
    {
        GameController.Instance.level?.Pause();
        SoundManager.Instance.StopBGM();
        if (sound is not null)
        {
            SoundManager.Instance.PlaySE(sound);
        }

        cnt = 0;
    }

    protected override void FrameStep()
    {
        if (cnt <= Frames)
        {
            fade.Alpha = (float)cnt / Frames;
            cnt++;
            if (cnt > Frames)
            {
                GameManager.Instance.SwitchScene("Game");
            }
        }
    }
}
