namespace Tamsel;

/// <summary>Can be slid once the clouds are gone. Its spot of light warms first the plant, then the lake.</summary>
public sealed class Level29Sun : SlidingUnit
{
    public SceneObject sunSpot = null!;
    public List<SceneObject> clouds = [];
    public Level29Plant plant = null!;
    public Level29Lake lake = null!;

    /// <summary>The spot's scale and place at the two ends of the slide.</summary>
    public Vector3 sunSpotMinScale;
    public Vector3 sunSpotMaxScale;
    public Vector3 sunSpotMinPos;
    public Vector3 sunSpotMaxPos;

    /// <summary>From where to where it is over the field, and over the lake.</summary>
    public Vector2 fieldXRange;
    public Vector2 lakeXRange;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isEnd = base.UpdateDrag(point, offset);
        PlaceSpot();
        return isEnd;
    }

    protected override void FrameStep()
    {
        switch (level.Flag)
        {
            case Level29.Watered when clouds.TrueForAll(cloud => !cloud.Active):
                IsInactive = false;
                sunSpot.Active = true;
                SetFlag(Level29.CloudsGone);
                PlaceSpot();
                break;
            case Level29.CloudsGone when IsOver(fieldXRange):
                plant.StartSunSpot();
                break;
            case Level29.CloudsGone:
                plant.StopSunSpot();
                break;
            case Level29.GrownBySun when IsOver(lakeXRange):
                lake.StartSunSpot();
                break;
            case Level29.GrownBySun:
                lake.StopSunSpot();
                break;
        }
    }

    private bool IsOver(Vector2 range) => Transform.LocalPosition.X >= range.X && Transform.LocalPosition.X <= range.Y;

    private void PlaceSpot()
    {
        float share = Math.Clamp((Transform.LocalPosition.X - defaultPos.X - minDistance) / (maxDistance - minDistance), 0, 1);
        sunSpot.Transform.LocalScale = Vector3.Lerp(sunSpotMinScale, sunSpotMaxScale, share);
        sunSpot.Transform.LocalPosition = Vector3.Lerp(sunSpotMinPos, sunSpotMaxPos, share);
    }
}
