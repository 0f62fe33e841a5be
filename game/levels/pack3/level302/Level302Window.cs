namespace Tamsel;

/// <summary>A window that lets the sun shine on its princess, unless a tapestry covers it.</summary>
public sealed class Level302Window : SceneComponent
{
    /// <summary>The angles of the sky at which the sun stands in it. If the first is the larger one, the range goes through 0.</summary>
    public Vector2 SunRotZRange;
    public SceneObject sunLight = null!;
    public Level302Sky sky = null!;
    public Level302Tapestry? tapestry;
    public Level302Princess princess = null!;

    private bool isFinished;

    public bool IsSunLight { get; private set; }

    public void Finish() => (sunLight.Active, isFinished) = (false, true);

    protected override void FrameStep()
    {
        if (isFinished)
        {
            return;
        }

        (float angle, float from, float to) = (sky.CurrentAngle, SunRotZRange.X, SunRotZRange.Y);
        bool hasSun = from > to ? from <= angle || angle < to : from <= angle && angle < to;
        sunLight.Active = IsSunLight = hasSun && tapestry?.IsOpen != false;
        if (IsSunLight)
        {
            princess.Dissolve(World.FrameTime);
        }
    }
}
