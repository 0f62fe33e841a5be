namespace Tamsel;

/// <summary>The sky, which a finger turns by dragging sideways. The sun stands above the castle at the angle 0.</summary>
public sealed class Level302Sky : DragAndDropUnit
{
    /// <summary>What turns. Its parent stands upside down, so that it is midnight when this is not turned at all.</summary>
    public Transform sky = null!;
    public Level275Disc skySprite = null!;
    public Color DayColor;
    public Color NightColor;

    /// <summary>The lowest and the highest angle that count as night.</summary>
    public Vector2 nightAngle;
    public Level302Controller controller = null!;
    public SceneObject sun = null!;

    private readonly SkyDial dial = new();
    private bool isCurrentNight;

    public float CurrentAngle => sky.Angles.Z - (360 * MathF.Floor(sky.Angles.Z / 360));

    public bool IsNight => nightAngle.X <= CurrentAngle && CurrentAngle <= nightAngle.Y;

    public void ForceNight() => sky.LocalAngles = Vector3.Zero;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        dial.Grab(point);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        dial.Turn(sky, point);
        if (IsNight != isCurrentNight)
        {
            isCurrentNight = IsNight;
            controller.SetNightColor(isCurrentNight);
            level.PlaySEInList(isCurrentNight ? "Nightfall" : "Daybreak");
        }

        return false;
    }

    public override void EndDrag()
    {
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        (skySprite.dayColor, skySprite.nightColor) = (DayColor, NightColor);
        isCurrentNight = IsNight;
    }
}
