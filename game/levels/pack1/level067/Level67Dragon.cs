namespace Tamsel;

/// <summary>A dragon on the seesaw. He burns calories by his load times his speed, and makes way for the next one when he is slim.</summary>
public sealed class Level67Dragon : DragAndDropUnit
{
    private const int LastDragon = 3;

    /// <summary>For so many seconds after a move he still counts as moving, so that his face does not change at every turn.</summary>
    private const float RestTime = 0.5f;

    /// <summary>The calories are written anew every so many frames: setting a text is costly, and nobody reads faster.</summary>
    private const int BoardInterval = 15;

    public Label textWeight = null!;
    public Label textCal = null!;

    /// <summary>Where a weight counts as carried.</summary>
    public BoxCollider checkCol = null!;
    public int targetCal = 10000;
    public SceneObject nextDragon = null!;
    public SceneObject sweat = null!;

    /// <summary>His local y scale when he is slim.</summary>
    public float targetScaleY = 0.8f;

    /// <summary>His place in the row, from 1.</summary>
    public int lv;
    public Level67Controller controller = null!;
    public Level67Seesaw seesaw = null!;

    /// <summary>Plays "Snack", "Ride", "Doze" and "Work".</summary>
    public ClipPlayer figure = null!;

    private List<TempleObject> templeObjects = [];
    private int currentWeight;
    private int totalCal;
    private float startScaleY;
    private float movedAt = -RestTime;

    public Body rb => field ??= Get<Body>()!;

    /// <summary>The finger moves the seesaw and that moves him, so that his body has a true speed.</summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        seesaw.Pull(point.Y + offset.Y, isDragonEnd: true);
        return false;
    }

    protected override void StartStep()
    {
        base.StartStep();
        templeObjects = World.FindAll<TempleObject>();
        startScaleY = Transform.LocalScale.Y;
    }

    protected override void FrameStep()
    {
        if (World.FrameTime == 0)
        {
            return; // his body keeps its speed during a pause
        }

        UpdateWeight();
        UpdateCal();
        Act();
        Transform.LocalScale = Transform.LocalScale with { Y = float.Lerp(startScaleY, targetScaleY, MathF.Min(totalCal / (float)targetCal, 1)) };
        if (totalCal >= targetCal)
        {
            Next();
        }
    }

    private void UpdateWeight()
    {
        currentWeight = CalcWeight();
        textWeight.Text = $"{currentWeight}";
    }

    private void UpdateCal()
    {
        int burnt = CalcCal();
        totalCal += burnt;
        if (World.FrameCount % BoardInterval == 0 || totalCal >= targetCal)
        {
            textCal.Text = $"{Math.Min(totalCal, targetCal)}/{targetCal}";
        }

        sweat.Active = burnt > 0;
    }

    private int CalcWeight()
    {
        int sum = 0;
        foreach (TempleObject thing in templeObjects)
        {
            sum += checkCol.Bounds.Contains(thing.Transform.Position) ? thing.weight : 0;
        }

        return sum;
    }

    private int CalcCal() => (int)(MathF.Abs(rb.Velocity.Y) * currentWeight * 0.001f);

    private void Act()
    {
        movedAt = MathF.Abs(rb.Velocity.Y) > 1 ? World.Time : movedAt;
        string state = (World.Time - movedAt < RestTime, currentWeight > 0) switch
        {
            (true, true) => "Work",
            (true, false) => "Ride",
            (false, true) => "Doze",
            (false, false) => "Snack",
        };
        if (figure.Playing != state)
        {
            figure.Play(state);
        }
    }

    private void Next()
    {
        GameController.Instance.VibrationNope();
        nextDragon.Active = true;
        Object.Active = false;
        if (level.draggingUnit == this && nextDragon.Get<Level67Dragon>() is { } next)
        {
            level.StartDrag(next); // the finger need not let go
        }

        PlaySound(lv == LastDragon ? "Solved2" : "Solved");
        if (lv == LastDragon)
        {
            controller.Complete();
        }
    }
}
