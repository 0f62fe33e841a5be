namespace Tamsel;

/// <summary>An arrow at the side of the yard. A tap moves the view to that end of the wall, and from there it points back.</summary>
public sealed class Level234Arrow : Unit
{
    public TouchScrollControllerUnit view = null!;

    /// <summary>The middle of the view at its end of the wall.</summary>
    public float farX;

    private const float GlideTime = 0.5f;

    private bool PointsBack => view.scrollTarget.Position.X / farX > 0.5f;

    public override bool Detect()
    {
        PlaySound("Select");
        view.ScrollTo(new Vector3(PointsBack ? 0 : farX, 0, 0), GlideTime);
        return base.Detect();
    }

    protected override void LateFrameStep() => Transform.LocalAngles = new Vector3(0, PointsBack == (farX > 0) ? 180 : 0, 0);
}
