using static Tamsel.Common;

namespace Tamsel;

/// <summary>The end of season 2: everybody marches over the little stage, while the credits rise between it and the audience.</summary>
public sealed class EndRoll : SceneComponent
{
    /// <summary>What rises, until its last piece is where it belongs.</summary>
    public Transform roll = null!;
    public Transform logo = null!;

    /// <summary>It comes at the end, and from then on a tap leads on.</summary>
    public SceneObject tapSign = null!;

    /// <summary>Canvas pixels a second.</summary>
    public float speed;
    public float scrollStartDelay = 2;

    private const int MusicTrack = 14;
    private const float Middle = -640;
    private const int FadeFrames = 30;

    private bool isFinished;

    protected override void StartStep()
    {
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlayBGM(MusicTrack);
        StartRoutine(CoScroll());
    }

    protected override void FrameStep()
    {
        if (tapSign.Active && !isFinished && InputManager.Instance.State == InputManager.TouchState.Down)
        {
            isFinished = true;
            Fader.Fade(FadeFrames, () =>
            {
                Object.Destroy();
                ResourceManager.LoadAndInstantiate(ENDROLL_FINALPAGE_PATH, useCache: false);
            });
        }
    }

    private IEnumerator CoScroll()
    {
        float targetY = Middle - logo.Area.AnchoredPosition.Y;
        yield return scrollStartDelay;
        while (roll.Area.AnchoredPosition.Y < targetY)
        {
            Vector2 place = roll.Area.AnchoredPosition;
            roll.Area.AnchoredPosition = place with { Y = MathF.Min(place.Y + (speed * World.FrameTime), targetY) };
            yield return null;
        }

        tapSign.Active = true;
    }
}
