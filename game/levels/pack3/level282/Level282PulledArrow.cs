namespace Tamsel;

/// <summary>The arrow that sticks in the cliff. It stretches when it is pulled to the right, and fades when it is left alone.</summary>
public sealed class Level282PulledArrow : DragAndDropUnit
{
    public bool IsArrowDisapper = true;
    public Level282Controller controller = null!;
    public SpriteRenderer sr = null!;

    /// <summary>It sags a little while the arrow sticks.</summary>
    public Transform cliffTop = null!;

    /// <summary>What stretches, and its scale at a full pull.</summary>
    public Transform arrow = null!;
    public Vector3 finalScale = Vector3.One;

    /// <summary>How far the finger must move to the right, in units.</summary>
    public float pullLength = 2;
    public Level282ArrowTarget arrowTarget = null!;

    /// <summary>The seconds until it is gone, the last of which it fades in.</summary>
    private const float DisappearTime = 3;
    private const float DissolveTime = 1;
    private const float SagAngle = -1;

    private static readonly Vector3 SagOffset = new(-0.02f, -0.01f, 0);

    private Vector3 lastTouchPoint;
    private Vector3? cliffDefaultPos;

    /// <summary>The seconds for which it has been left alone.</summary>
    private float time;

    public void Show()
    {
        (Object.Active, time) = (true, 0);
        UpdateMat(1);
        MoveCliff(1);
        level.Announce("Stuck");
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        lastTouchPoint = point;
        UpdateMat(1);
        level.Announce("Gripped");
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        float pull = point.X - lastTouchPoint.X;
        arrow.LocalScale = Vector3.Lerp(Vector3.One, finalScale, Math.Clamp(pull / pullLength, 0, 1));
        if (pull < pullLength)
        {
            return false;
        }

        level.Announce("Pulled");
        controller.PullArrow();
        Object.Active = false;
        return true;
    }

    public override void EndDrag() => (IsDragging, arrow.LocalScale) = (false, Vector3.One);

    protected override void FrameStep()
    {
        // A crow's swoop takes the arrow out of the hand without a drop.
        if (IsDragging && level.disableInput)
        {
            EndDrag();
        }

        if (!IsArrowDisapper || IsDragging)
        {
            return;
        }

        time += World.FrameTime;
        if (time >= DisappearTime - DissolveTime)
        {
            float left = Math.Clamp(DisappearTime - time, 0, 1);
            UpdateMat(left);
            MoveCliff(left);
        }

        if (time >= DisappearTime)
        {
            Object.Active = false;
            arrowTarget.SetHp(1);
            arrowTarget.IsDead = false;
            ResetCliff();
        }
    }

    private void UpdateMat(float opacity) => sr["_MixOpacity"] = opacity;

    /// <summary>Poses the cliff's top between rest (0) and its full sag (1).</summary>
    private void MoveCliff(float sag)
    {
        cliffDefaultPos ??= cliffTop.Position;
        (cliffTop.Position, cliffTop.LocalAngles) = (cliffDefaultPos.Value + (SagOffset * sag), new Vector3(0, 0, SagAngle * sag));
    }

    private void ResetCliff() => MoveCliff(0);
}
