using Platform.Sounds;

namespace Tamsel;

/// <summary>Fades out a skipped level and opens the next. It counts frames, because time stands still meanwhile.</summary>
public sealed class LevelSkipper : SceneComponent
{
    public CanvasGroup fade = null!;
    public Sound? sound;

    private const int Frames = 60;

    private int? cnt;

    public void StartSkip()
    {
        GameController.Instance.RunningLevel?.Pause();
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
