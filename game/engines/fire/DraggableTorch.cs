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

    private Vector3 lastVec;
    private Vector3 currentVec;
    private Vector3 lastPoint;
    private int shakeCount;
    private float shakeLastTime;

    public virtual void InitFire() => flames.Active = IsFired;

    public virtual void UpdateFire(bool isFired) => flames.Active = IsFired = isFired;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        (lastVec, currentVec, lastPoint, shakeCount) = (Vector3.Zero, Vector3.Zero, point, 0);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = AdjustPosition(point + offset + draggingOffset);
        if (IsShakeAndExtinguish && IsFired)
        {
            CountShake(point);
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

    private void CountShake(Vector3 point)
    {
        currentVec += point - lastPoint;
        lastPoint = point;
        if (currentVec.Length() < detectLen)
        {
            return;
        }

        if (Vector3.Dot(lastVec, currentVec) < 0)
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

        (lastVec, currentVec) = (currentVec, Vector3.Zero);
    }
}
