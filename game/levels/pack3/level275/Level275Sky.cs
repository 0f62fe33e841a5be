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

    /// <summary>Degrees for each unit that the finger moves.</summary>
    private const float rotateRatio = 4;

    private Vector3 lastPoint;
    private bool isRotate;

    /// <summary>From 0 to 360; noon is 0.</summary>
    public float CurrentAngle => sky.LocalAngles.Z;

    public bool IsNight => CurrentAngle >= nightAngle.X && CurrentAngle <= nightAngle.Y;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        lastPoint = point;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        float dx = point.X - lastPoint.X;
        if (dx == 0)
        {
            return false;
        }

        sky.LocalAngles = new Vector3(0, 0, CurrentAngle - (dx * rotateRatio));
        lastPoint = point;
        if (!isRotate)
        {
            isRotate = true;
            GameController.Instance.VibrationPop();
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
