namespace Tamsel;

/// <summary>A picture of light that flashes up now and then.</summary>
public class LightningSky : SceneComponent
{
    public SpriteRenderer sr = null!;

    /// <summary>The least and the most seconds that it is dark, and that a flash takes.</summary>
    public Vector2 interval = new(1, 4);
    public Vector2 lightningTime = new(0.3f, 0.6f);

    /// <summary>How bright a flash is, from its beginning (0) to its end (1).</summary>
    public Curve lightningCurve = new([(0, 0), (0.1f, 1), (0.3f, 0.2f), (0.4f, 0.9f), (1, 0)]);

    /// <summary>Whether it is as wide as the screen, and goes with the camera. The picture is then 1 unit wide.</summary>
    public bool IsSetBounds;

    private Camera mCamera = null!;
    private float ct;
    private float time;
    private bool isLightning;

    protected virtual float RandomTime(Vector2 range) => World.Decoration.Range(range);

    protected override void StartStep()
    {
        mCamera = World.Camera;
        if (IsSetBounds)
        {
            Transform.LocalScale = Transform.LocalScale with { X = 2.2f * GameController.Instance.ScreenBounds().Extents.X };
        }

        Next(isLightning: false);
    }

    protected override void FrameStep()
    {
        if (IsSetBounds)
        {
            Transform.Position = Transform.Position with { X = mCamera.Transform.Position.X };
        }

        ct += World.FrameTime;
        if (isLightning)
        {
            sr.Color = new Color(1, 1, 1, lightningCurve.At(ct / time));
        }

        if (ct >= time)
        {
            Next(!isLightning);
        }
    }

    private void Next(bool isLightning)
    {
        this.isLightning = isLightning;
        (ct, time) = (0, RandomTime(isLightning ? lightningTime : interval));
    }
}
