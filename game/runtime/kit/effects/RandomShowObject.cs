namespace Tamsel;

/// <summary>Shows and hides a picture at random intervals until the level is over.</summary>
public sealed class RandomShowObject : SceneComponent
{
    /// <summary>The least and the most seconds that it is there, and that it is away.</summary>
    public Vector2 duration = new(1, 3);
    public Vector2 interval = new(0.5f, 2);

    private SpriteRenderer sr = null!;
    private float n;
    private float t;

    protected override void StartStep()
    {
        sr = Get<SpriteRenderer>()!;
        Show(false);
    }

    protected override void FrameStep()
    {
        t += World.FrameTime;
        if (GameController.Instance is { RunningLevel.IsFinished: true }) // the studio draws places without a game around them
        {
            sr.Enabled = false;
        }
        else if (t >= n)
        {
            Show(!sr.Enabled);
        }
    }

    private void Show(bool on)
    {
        sr.Enabled = on;
        (t, n) = (0, World.Decoration.Range(on ? duration : interval));
    }
}
