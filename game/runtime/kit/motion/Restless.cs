namespace Tamsel;

/// <summary>A thing that trembles and rests by turns, for times drawn by chance.</summary>
public abstract class Restless : SceneComponent
{
    public bool isShaking = true;

    /// <summary>The least and the most seconds that it trembles.</summary>
    public Vector2 shakeInterval = new(0.2f, 1);

    private int cnt;
    private float t;
    private float interval;

    /// <summary>The least and the most seconds that it rests.</summary>
    protected abstract Vector2 RestInterval { get; }

    /// <summary>Called in every other frame while it trembles. When it rests, it stays where the last call put it.</summary>
    protected abstract void Tremble();

    protected override void FrameStep()
    {
        if (isShaking && cnt++ % 2 == 1)
        {
            Tremble();
        }

        t += World.FrameTime;
        if (t >= interval)
        {
            isShaking = !isShaking;
            interval = World.Decoration.Range(isShaking ? shakeInterval : RestInterval);
            (t, cnt) = (0, 0);
        }
    }
}
