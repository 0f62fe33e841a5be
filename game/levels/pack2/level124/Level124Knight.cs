namespace Tamsel;

/// <summary>The knight on the shore. In armour he sinks; shaken to and fro within one drag, he loses it and can swim.</summary>
public sealed class Level124Knight : DragAndDropUnit
{
    private const int Armoured = 0;
    private const int Unarmoured = 1;
    private const float SinkTime = 2;

    /// <summary>The length of a stroke, in units.</summary>
    public float detectLen = 1;
    public int targetShakeCount = 10;
    public CameraScrollController cameraScrollController = null!;
    public Level124Controller controller = null!;

    /// <summary>The armour that he has thrown off.</summary>
    public SceneObject armors = null!;

    /// <summary>What takes his place in the water.</summary>
    public SceneObject knightDrowing = null!;
    public SceneObject swordDrawning = null!;
    public SceneObject abelSwimming = null!;

    /// <summary>His looks with and without armour.</summary>
    public SceneObject knight = null!;
    public SceneObject abel = null!;

    /// <summary>The height of his feet at which he is under water.</summary>
    public float SwimY = 12.3f;

    private readonly Strokes strokes = new();
    private int shakeCount;
    private int state = Armoured;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        if (state == Armoured)
        {
            strokes.Begin(point);
            shakeCount = 0;
            level.Announce("Rattle");
        }
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        float halfWidth = cameraScrollController.ScreenSize.X;
        point.X = Math.Clamp(point.X, -halfWidth, halfWidth);
        if (state == Armoured && strokes.IsTurned(point, detectLen))
        {
            CountShake();
        }

        Vector3 pos = AdjustPosition(point + offset);
        if (pos.Y > SwimY)
        {
            Transform.Position = pos;
            return false;
        }

        if (state == Armoured)
        {
            Drowned(pos with { Y = SwimY });
        }
        else
        {
            StartSwimming(pos with { Y = SwimY });
        }

        return true;
    }

    /// <summary>Whoever puts him down in his armour is shown what else a hand can do.</summary>
    public override void EndDrag()
    {
        base.EndDrag();
        if (state == Armoured)
        {
            level.Announce("Shaken");
        }
    }

    public void TakeoffArmor()
    {
        PlaySound("Solved2");
        Show(armors, Transform.Position);
        knight.Active = false;
        abel.Active = true;
    }

    public void Drowned(Vector3 pos)
    {
        Dive(knightDrowing, pos);
        Show(swordDrawning, new Vector3(pos.X + 1, pos.Y + 1, 0));
        cameraScrollController.SetTarget(knightDrowing.Transform);
        SetInputState(false);
        GameController.Instance.DelayedAction(controller.Failed, SinkTime);
    }

    public void StartSwimming(Vector3 pos) => Dive(abelSwimming, pos);

    private static void Show(SceneObject thing, Vector3 pos)
    {
        thing.Transform.Position = pos;
        thing.Active = true;
    }

    private void Dive(SceneObject diver, Vector3 pos)
    {
        PlaySound("Splash");
        Show(diver, pos);
        IsBackToPosition = false;
        Object.Active = false;
    }

    private void CountShake()
    {
        PlaySound("Rub");
        if (!level.IsShowing("Rattle"))
        {
            level.Announce("Rattle");
        }

        if (++shakeCount >= targetShakeCount)
        {
            TakeoffArmor();
            state = Unarmoured;
        }
    }
}
