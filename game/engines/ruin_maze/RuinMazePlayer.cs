namespace Tamsel;

/// <summary>The hero of a ruin seen from the side. A finger lifts him, but only so high, and sets him down on the floor below. He takes the key
/// once the <see cref="RuinMazeStep"/> is out of the way, and wins by landing in the doorway.
/// <para>A scene gives him a <see cref="NoiseDead"/>, and the key too. Floors are boxes in the layer "Floor", less than 1 thick: with his feet
/// in one, he lands on top of it. The bird needs the state "Flying" and faces left.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "TooHigh" when he is lifted as far as it goes, "Landed", or in its place "Blocked" at the covered
/// key and "Locked" at the shut door, then "Unlocked" and the ending "Solved". Level 108 is an example.</para></summary>
public sealed class RuinMazePlayer : DragAndDropUnit
{
    /// <summary>How far above the start of a drag he can be lifted.</summary>
    public float dragHeight = 3;
    public BoxCollider keyCol = null!;
    public RuinMazeStep step = null!;

    /// <summary>The shut door.</summary>
    public NoiseDead doorDead = null!;
    public BoxCollider doorCol = null!;

    /// <summary>Whether he may land below another floor. If not, only the topmost floor at each place takes him.</summary>
    public bool IsGroundCheckByHead;
    public SimpleAnimationController? kaiAnim;

    /// <summary>A bird that flies ahead through the opened door.</summary>
    public SceneObject? kai;

    /// <summary>How far above his feet a floor may be that he still steps onto.</summary>
    private const float StepHeight = 1;
    private const float KeyRise = 3;

    private Vector3 dragStartPoint;
    private bool isAtFullHeight;

    public bool IsDoorOpened { get; private set; }

    private float Reach => 1.2f * World.Camera.Size;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        (dragStartPoint, isAtFullHeight) = (Transform.Position, false);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isEnded = base.UpdateDrag(point, offset);
        float ceiling = dragStartPoint.Y + dragHeight;
        if (Transform.Position.Y >= ceiling)
        {
            Transform.Position = Transform.Position with { Y = ceiling };
            if (!isAtFullHeight)
            {
                isAtFullHeight = true;
                level.Announce("TooHigh");
            }
        }

        Transform.LocalAngles = new Vector3(0, Transform.Position.X >= dragStartPoint.X ? 0 : 180, 0);
        return isEnded;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        float feet = step.HeightFor(Transform.Position);
        if (FloorBelow(IsGroundCheckByHead ? feet + StepHeight : Reach, 2 * Reach) is { } floor
            && FloorBelow(feet, Reach) is { } underFeet && MathF.Abs(floor.Point.Y - underFeet.Point.Y) <= StepHeight)
        {
            SetPosition(floor.Point with { Z = 0 });
            PlaySound("Landing2");
            floor.Collider.Object.GetAbove<RuinMazeStep>()?.Move();
            level.Announce(IsDoorOpened ? "Landed" : IsIntersects(doorCol) ? "Locked" : IsIntersects(keyCol) && !step.IsOpened() ? "Blocked" : "Landed");
            CheckComplete();
        }
        else
        {
            PlaySound("Reset");
            BackToDefaultPosition();
            level.Announce("Landed");
        }
    }

    public void CheckKeyGet()
    {
        if (!IsDoorOpened && step.IsOpened() && IsIntersects(keyCol))
        {
            IsDoorOpened = true;
            PlaySound("Solved");
            GameController.Instance.DelayedAction(() => PlaySound("DoorClose"), 0.5f);
            StartRoutine(CoKeyGet());
            doorDead.Dead(0.5f, 0.5f, isSetInactive: true);
            level.Announce("Unlocked");
        }
    }

    protected override void FrameStep() => CheckKeyGet();

    /// <summary>He keeps to the floor at his feet, which may move. A floor that has come over his head does not fetch him up.</summary>
    protected override void FixedStep()
    {
        if (!IsDragging && !IsInactive && FloorBelow(Transform.Position.Y + StepHeight, 2 * Reach) is { } floor)
        {
            SetPosition(floor.Point with { Z = 0 }); // a refused drop brings him back to where the floor has carried him
        }
    }

    private RayHit? FloorBelow(float y, float length) => World.Ray(Transform.Position with { Y = y }, -Vector2.UnitY, length, "Floor");

    private void CheckComplete()
    {
        if (IsDoorOpened && IsIntersects(doorCol))
        {
            IsInactive = true;
            Transform.Position = doorCol.Transform.Position;
            Get<NoiseDead>()!.Dead(1, 0, isSetInactive: false);
            level.CompleteAfter("Solved");
        }
    }

    private IEnumerator CoKeyGet()
    {
        Vector3 start = keyCol.Transform.Position;
        keyCol.Get<NoiseDead>()!.Dead(0.5f, 0.5f, isSetInactive: false);
        yield return GameController.Instance.CoTimeAction(1, t => keyCol.Transform.Position = start + new Vector3(0, KeyRise * t, 0));
        keyCol.Object.GetBelow<Particles>()?.Object.Active = false;
        StartKaiAnim();
    }

    private void StartKaiAnim()
    {
        if (kai is not null)
        {
            StartRoutine(CoKaiAnim(kai));
        }
    }

    private IEnumerator CoKaiAnim(SceneObject bird)
    {
        (Vector3 start, Vector3 door) = (bird.Transform.Position, doorCol.Bounds.Center);
        kaiAnim!.PlayAnimSimple("Flying");
        bird.Transform.LocalAngles = new Vector3(0, door.X < start.X ? 0 : 180, 0);
        level.PlaySEInList("Bird");
        yield return GameController.Instance.CoTimeAction(0.5f, t => bird.Transform.Position = Vector3.Lerp(start, door, MathF.Min(t, 1)));
        level.PlaySEInList("BirdVoice");
        bird.Get<NoiseDead>()!.Dead(0.5f, 0, isSetInactive: true);
    }
}
