namespace Tamsel;

/// <summary>Abel, whose armour comes off when he is shaken. After that he can be put down on Charlotte, and lifts her.</summary>
public sealed class Level327Abel : DragAndDropUnit
{
    public Level327Controller controller = null!;
    public bool IsArmor = true;

    /// <summary>The armour on its own.</summary>
    public SceneObject armors = null!;
    public SimpleAnimationController anim = null!;
    public BoxCollider charlotteCol = null!;

    /// <summary>How long a stroke must be to count.</summary>
    public float detectLen = 1;

    /// <summary>How many strokes must go the other way than the one before.</summary>
    public int targetShakeCount = 10;

    private readonly Strokes strokes = new();
    private int shakeCount;
    private bool isDragStartWithArmor;

    protected override bool IsRoaming => true;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        controller.IsPausingScroll = true;
        isDragStartWithArmor = IsArmor;
        strokes.Begin(point);
        shakeCount = 0;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        if (IsArmor && strokes.IsTurned(point, detectLen))
        {
            SoundManager.Instance.PlaySE("Rub");
            PlayAnimIfAny("Taken"); // he rattles and loses screws for as long as he is shaken
            if (++shakeCount == targetShakeCount)
            {
                TakeoffArmor();
            }
        }

        return false;
    }

    /// <summary>He must be taken up anew to lift her: the drag that has shaken off his armour does not count.</summary>
    public override void EndDrag()
    {
        IsDragging = false;
        controller.IsPausingScroll = false;
        bool isOnCharlotte = Get<BoxCollider>()!.Bounds.Overlaps(charlotteCol.Bounds);
        if (isOnCharlotte && !isDragStartWithArmor)
        {
            SoundManager.Instance.PlaySE("Solved2");
            controller.chara.SetCarrying();
            level.Announce("Lifted");
            return;
        }

        base.EndDrag();
        if (isOnCharlotte && IsArmor)
        {
            anim.PlayAnimSimple("Heave", false);
        }

        controller.chara.KeepRunning();
    }

    public void TakeoffArmor()
    {
        IsArmor = false;
        SoundManager.Instance.PlaySE("Solved");
        armors.Transform.Position = Transform.Position;
        armors.Active = true;
        anim.PlayAnimSimple("NoArmor", false);
        level.Announce("Light");
    }
}
