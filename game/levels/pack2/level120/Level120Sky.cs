namespace Tamsel;

/// <summary>The sky, which a finger turns like a dial. It is night while its angle is within a range.</summary>
public sealed class Level120Sky : DragAndDropUnit
{
    public Transform sky = null!;

    /// <summary>The edge of the night, drawn with the material "Nightfall".</summary>
    public SpriteRenderer skySprite = null!;
    public Color DayColor;

    /// <summary>The lowest and the highest angle of the night, from 0 to 360 degrees.</summary>
    public Vector2 nightAngle;
    public Level120Controller controller = null!;

    private readonly SkyDial dial = new();
    private bool isCurrentNight;

    public bool IsNight => ((sky.LocalAngles.Z % 360) + 360) % 360 is var angle && angle >= nightAngle.X && angle <= nightAngle.Y;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        dial.Grab(point);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        dial.Turn(sky, point);
        if (isCurrentNight != IsNight)
        {
            isCurrentNight = IsNight;
            if (isCurrentNight)
            {
                controller.SetNight();
            }
            else
            {
                controller.SetDay();
            }
        }

        return false;
    }

    /// <summary>The sky stays where it was turned.</summary>
    public override void EndDrag()
    {
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        skySprite.SetColor("_Color1", DayColor);
        skySprite["_Step"] = 80;
        skySprite["_Size"] = 0.0015f;
    }
}
