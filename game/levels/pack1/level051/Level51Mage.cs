namespace Tamsel;

/// <summary>Gordon, whom a finger can hold in the air only until his gauge is empty. On the cloud he rides for good.
/// He announces (<see cref="PuzzleShow"/>) "Lifted", "Dropped", "Landed", "Riding" and "Solved".</summary>
public sealed class Level51Mage : MultiTouchUnit
{
    /// <summary>The seconds for which one touch holds him.</summary>
    public float timeToLoseLife = 2;

    public BoxCollider goalCol = null!;
    public BoxCollider cloud = null!;
    public Gradient gaugeGradient = null!;

    /// <summary>The bar of the gauge; its parent is shown and hidden.</summary>
    public Image gauge = null!;

    private Vector3 draggingOffset;
    private float life = 1;
    private Vector3 lastPosition;
    private int fixedFrameCount;
    private bool isFinished;
    private bool isFalling;

    /// <summary>The height of <see cref="Place"/> when he last rested.</summary>
    public float FixedPositionY { get; private set; }

    public bool IsFixedOnCloud { get; private set; }

    /// <summary>Where he is in the tall scene.</summary>
    public Vector3 Place => (IsFixedOnCloud ? cloud.Transform : Transform).LocalPosition;

    private Body Body => field ??= Get<Body>()!;

    public override void Init(Level level)
    {
        base.Init(level);
        ShowGauge(false);
        FixedPositionY = Place.Y;
    }

    public override void TouchDown(int fingerId, Vector3 point)
    {
        if (Follow(fingerId))
        {
            (draggingOffset, isFalling) = (Transform.Position - point, false);
            ShowGauge(true);
            SetLife(1);
            level.Announce("Lifted");
        }
    }

    public override void TouchMove(int fingerId, Vector3 point)
    {
        if (!Follow(fingerId))
        {
            return;
        }

        Vector3 target = level.AdjustPosition(this, point + draggingOffset);
        Transform.Position = target;
        Transform.LocalPosition = Place with { Y = MathF.Max(Place.Y, defaultPos.Y) }; // never into the ground
        Body.Velocity = Vector2.Zero; // or he would gather speed while he is held
        SetLife(life - (World.FrameTime / timeToLoseLife));
        if (life <= 0)
        {
            activeFingerIds.Remove(fingerId);
            currentFingerId = None;
        }
    }

    public override void TouchUpAll()
    {
        base.TouchUpAll();
        ShowGauge(false);
        (lastPosition, fixedFrameCount, isFalling) = (Place, 0, true);
        level.Announce("Dropped");
    }

    protected override void FrameStep()
    {
        if (isFinished)
        {
            return;
        }

        if (goalCol.Bounds.Contains(Transform.Position))
        {
            Finish();
            return;
        }

        if (!IsFixedOnCloud && cloud.Bounds.Contains(Transform.Position))
        {
            MountCloud();
        }

        if (!IsFixedOnCloud)
        {
            base.FrameStep();
        }

        if (currentFingerId == None)
        {
            WatchRest();
        }
    }

    private void Finish()
    {
        isFinished = IsInactive = true;
        FixedPositionY = Place.Y;
        LeaveFingersAndGravity();
        level.CompleteAfter("Solved");
    }

    private void MountCloud()
    {
        Object.Parent = cloud.Object;
        Transform.Position = cloud.Transform.Position;
        IsFixedOnCloud = true;
        lastPosition = Place;
        LeaveFingersAndGravity();
        level.Announce("Riding");
    }

    private void LeaveFingersAndGravity()
    {
        activeFingerIds.Clear();
        (currentFingerId, isFalling) = (None, false);
        (Body.Type, Body.Simulated) = (BodyType.Kinematic, false);
        ShowGauge(false);
    }

    private void WatchRest()
    {
        fixedFrameCount = Place == lastPosition ? fixedFrameCount + 1 : 0;
        lastPosition = Place;
        if (fixedFrameCount > 1)
        {
            FixedPositionY = Place.Y;
        }

        if (isFalling && Place.Y <= defaultPos.Y + 0.1f)
        {
            isFalling = false;
            level.Announce("Landed");
        }
    }

    private void ShowGauge(bool isShown) => gauge.Object.Parent!.Active = isShown;

    private void SetLife(float value)
    {
        life = value;
        gauge.FillAmount = Math.Clamp(life, 0, 1);
        gauge.Color = gaugeGradient.At(gauge.FillAmount);
    }
}
