namespace Tamsel;

/// <summary>A torch that is carried to its <see cref="targets"/>, and goes out when it is shaken hard. The template CarriedTorch has it wired.</summary>
public class DraggableTorch : DragAndDropOrderUnit
{
    public List<DraggableTorchTarget> targets = [];

    /// <summary>The box of its flame.</summary>
    public BoxCollider fireCol = null!;
    public bool IsFired;
    public SceneObject flames = null!;
    public bool IsShakeAndExtinguish = true;

    /// <summary>So many reversals within <see cref="detectMaxTime"/> seconds put it out.</summary>
    public int targetShakeCount = 10;
    public float detectMaxTime = 1;

    /// <summary>The shortest stroke that counts.</summary>
    public float detectLen = 1;

    private readonly Strokes strokes = new();
    private int shakeCount;
    private float shakeLastTime;

    public virtual void InitFire() => flames.Active = IsFired;

    public virtual void UpdateFire(bool isFired) => flames.Active = IsFired = isFired;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        strokes.Begin(point);
        shakeCount = 0;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = AdjustPosition(point + offset + draggingOffset);
        if (IsShakeAndExtinguish && IsFired && strokes.IsTurned(point, detectLen))
        {
            CountShake();
        }

        foreach (DraggableTorchTarget target in targets)
        {
            if (fireCol.Bounds.Overlaps(target.col.Bounds))
            {
                target.OnFire(this);
            }
        }

        return false;
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        InitFire();
    }

    private void CountShake()
    {
        if (shakeCount == 0 || World.Time - shakeLastTime > detectMaxTime)
        {
            (shakeCount, shakeLastTime) = (0, World.Time);
        }

        if (++shakeCount >= targetShakeCount)
        {
            UpdateFire(false);
        }
    }
}
