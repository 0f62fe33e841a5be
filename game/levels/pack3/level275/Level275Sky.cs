namespace Tamsel;

/// <summary>The sky, which a sideways drag turns with its sun and moon.</summary>
public sealed class Level275Sky : DragAndDropUnit
{
    /// <summary>The disc that turns.</summary>
    public Transform sky = null!;
    public Level275Disc skySprite = null!;
    public Color DayColor;

    /// <summary>The angles of the disc that count as night, both included.</summary>
    public Vector2 nightAngle;
    public SceneObject nightFilter = null!;

    private readonly SkyDial dial = new();

    /// <summary>From 0 to 360; noon is 0.</summary>
    public float CurrentAngle => sky.LocalAngles.Z;

    public bool IsNight => CurrentAngle >= nightAngle.X && CurrentAngle <= nightAngle.Y;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        dial.Grab(point);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if (dial.Turn(sky, point))
        {
            level.Announce("Turned");
        }

        if (nightFilter.Active != IsNight)
        {
            nightFilter.Active = IsNight;
            level.PlaySEInList(IsNight ? "Crickets" : "BirdVoice");
        }

        return false;
    }

    public override void EndDrag()
    {
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        skySprite.dayColor = DayColor;
    }
}
