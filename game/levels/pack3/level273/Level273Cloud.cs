/*
 * Tests a dropped cloud for a merge while it is below the final size, and for the finish once it
 * has reached it. FrameStep lifts only a cloud of the final size, so smaller ones never move by
 * themselves. The controller must be handed over through InitGame before either runs.
 */
namespace Tamsel;

/// <summary>A cloud that stays where it is put. Only the largest rises by itself.</summary>
public sealed class Level273Cloud : DragAndDropOrderUnit
{
    /// <summary>How many small clouds it is made of.</summary>
    public int MyLevel = 1;

    /// <summary>Units a second.</summary>
    public float moveSpeed = 1;

    private const float TopSpeed = 20;
    private const float GoneHeight = 50;

    private Level273Controller controller = null!;

    protected override bool IsRoaming => true;

    public void InitGame(Level273Controller controller) => this.controller = controller;

    public override void EndDrag()
    {
        base.EndDrag();
        if (level.IsPausing)
        {
            return;
        }

        if (MyLevel < controller.FinalLevel)
        {
            controller.CheckMerge(this);
        }
        else
        {
            controller.CheckComplete(this);
        }
    }

    protected override void FrameStep()
    {
        if (MyLevel < controller.FinalLevel || IsDragging || World.FrameTime == 0)
        {
            return;
        }

        Vector3 higher = Transform.Position + (Vector3.UnitY * moveSpeed * World.FrameTime);
        Transform.Position = controller.IsFinished ? higher : AdjustPosition(higher);
        // Grows by one percent a frame once the dragon is aboard; from 1 it takes about 300 frames
        // to pass the top speed.
        if (controller.IsFinished && moveSpeed <= TopSpeed)
        {
            moveSpeed *= 1.01f;
        }

        if (higher.Y >= GoneHeight)
        {
            Object.Destroy();
        }
    }
}
