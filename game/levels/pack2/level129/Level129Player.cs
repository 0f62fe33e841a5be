/*
 * Carries a figure from step to step by finger, and ends the level when he reaches the finish or
 * the water reaches his face. A touch picks him up, moves carry him, and letting go looks for a
 * step beneath him: with one he lands, without one he goes back. Beside this, FrameStep checks the
 * water and the falls, even in the middle of a lift. The two paths share isDragging, which a fall
 * clears to end the lift, and isFinished, which stops new lifts and the checks.
 */
namespace Tamsel;

/// <summary>Abel, whom a finger lifts from step to step.</summary>
public sealed class Level129Player : MultiTouchUnit
{
    public Level129Controller controller = null!;

    /// <summary>How far he can be lifted at a time.</summary>
    public float jumpHeight = 2;

    /// <summary>The first step at this height or above starts the falls.</summary>
    public float WaterStartHeight = 0.7f;

    public Transform waterHeight = null!;
    public Transform faceHeight = null!;

    /// <summary>The steps to which a fall washes him, from the lowest to the highest.</summary>
    public List<Transform> backPositions = [];

    public BoxCollider hitCol = null!;

    private const float TurnDistance = 0.1f;

    private Vector3 draggingOffset;
    /// <summary>
    /// World place at the start of a lift, from which the height limit and the turning are
    /// measured.
    /// </summary>
    private Vector3 dragStartPos;
    private bool isFinished;
    private bool isDragging;
    private bool checkWaterStart;

    public override void TouchDown(int fingerId, Vector3 point)
    {
        if (!isFinished && Follow(fingerId))
        {
            (defaultPos, dragStartPos) = (Transform.LocalPosition, Transform.Position);
            draggingOffset = dragStartPos - point;
            SetDragging(true);
        }
    }

    public override void TouchMove(int fingerId, Vector3 point)
    {
        if (isDragging && fingerId == currentFingerId)
        {
            Vector3 place = point + draggingOffset;
            // Only the way up is limited: lifted from y 1 with a jumpHeight of 2, he stops at 3
            // though the finger is at 4.5.
            Transform.Position = place with { Y = MathF.Min(place.Y, dragStartPos.Y + jumpHeight) };
            Face();
        }
    }

    public override void TouchUp(int fingerId, Vector3 point)
    {
        if (!isDragging || fingerId != currentFingerId)
        {
            return;
        }

        base.TouchUp(fingerId, point);
        SetDragging(false);
        if (!CheckFloor())
        {
            BackToDefaultPosition();
            level.Announce("TooHigh");
            return;
        }

        Face();
        PlaySound("Landing2");
        // CheckFloor has already put him on the step, so y is the top of that step and not the
        // place where the finger let go.
        if (!checkWaterStart && Transform.Position.Y >= WaterStartHeight)
        {
            checkWaterStart = true;
            controller.StartWater();
        }
    }

    /// <summary>A dialog has taken the finger away: he does not stay in mid-air.</summary>
    public override void TouchUpAll()
    {
        base.TouchUpAll();
        if (isDragging)
        {
            SetDragging(false);
            BackToDefaultPosition();
        }
    }

    protected override void FrameStep()
    {
        base.FrameStep();
        if (isFinished)
        {
            return;
        }

        if (waterHeight.Position.Y >= faceHeight.Position.Y)
        {
            isFinished = true;
            controller.Failed();
        }
        else
        {
            CheckWaterBackPosition();
        }
    }

    private void SetDragging(bool dragging)
    {
        isDragging = dragging;
        controller.DisableScroll(dragging);
        PlayAnim(dragging ? "Lifted" : "Default");
    }

    private void Face()
    {
        float way = Transform.Position.X - dragStartPos.X;
        if (MathF.Abs(way) > TurnDistance)
        {
            Transform.LocalAngles = new Vector3(0, way < 0 ? 180 : 0, 0);
        }
    }

    /// <summary>Puts him on the middle of the step just below his feet. Returns false if there is none.</summary>
    private bool CheckFloor()
    {
        // The ray starts 0.1 above his feet and is 1 long, so it finds a floor down to 0.9 below
        // them, and also one into which they have sunk a little.
        if (World.Ray(Transform.Position + new Vector3(0, 0.1f, 0), -Vector2.UnitY, 1, "Floor") is not { Collider: var step })
        {
            return false;
        }

        Transform.Position = new Vector3(step.Bounds.Center.X, step.Bounds.Max.Y, Transform.Position.Z);
        if (step.Object.Tag == "Finish")
        {
            isFinished = true;
            controller.Complete();
        }

        return true;
    }

    private void CheckWaterBackPosition()
    {
        if (!controller.IsWaterActive || !controller.waterFallCols.Exists(fall => fall.Bounds.Overlaps(hitCol.Bounds)))
        {
            return;
        }

        // The list must rise and must not be empty. FindLast takes the highest place that is not
        // above him: with places at 0, 1 and 2 he falls from 1.5 to 1. The small margin keeps a
        // place at his own height in spite of rounding.
        Transform.Position = (backPositions.FindLast(back => back.Position.Y <= Transform.Position.Y + 0.001f) ?? backPositions[0]).Position;
        PlaySound("Cancel");
        if (isDragging)
        {
            // Without this the finger still on the screen would go on carrying him.
            activeFingerIds.Clear();
            currentFingerId = None;
            SetDragging(false);
        }

        level.Announce("WashedBack");
    }
}
