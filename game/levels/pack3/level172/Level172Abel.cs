/*
 * Decides what a release of Abel means: the way down, a refusal by the throne, or a fall to the
 * floor. EndDrag tests them in that order, and the stairs count only while the throne reports
 * IsOpen. A release on the stairs passes control to the controller, which changes the room.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Abel in the throne room. Unturned, he looks to the left.</summary>
public sealed class Level172Abel : DragAndDropOrderUnit
{
    public Level172Throne throne = null!;
    public BoxCollider throneCol = null!;
    public BoxCollider stairCol = null!;
    public Level172Controller controller = null!;

    private float lastX;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        // FallToFloor compares the landing place with this x, so he faces the way he was carried.
        lastX = Transform.Position.X;
    }

    public override void EndDrag()
    {
        if (level.IsPausing)
        {
            EndDragNoSound();
        }
        else if (IsIntersects(stairCol) && throne.IsOpen)
        {
            // base.EndDrag is not called in this branch, so the flag is cleared by hand.
            IsDragging = false;
            Transform.Position = stairCol.Transform.Position;
            Get<NoiseDead>()!.Dead(1, 0, isSetInactive: false);
            controller.SwitchToBasement();
        }
        else if (IsIntersects(throneCol))
        {
            GameController.Instance.SoundAndVibration("Reset", Vibration.Mode.Peek);
            level.Announce("NotYourSeat");
            BackToDefaultPosition();
            base.EndDrag();
            // Comes after the return to his place, so he faces the throne from there.
            Turn(Transform.Position.X < throneCol.Transform.Position.X);
        }
        else
        {
            FallToFloor();
            base.EndDrag();
        }
    }

    private void FallToFloor()
    {
        // With a camera size of 5 the ray starts at y 6 and runs 12 down to -6.
        float top = 1.2f * World.Camera.Size;
        if (World.Ray(new Vector3(Transform.Position.X, top, 0), -Vector2.UnitY, 2 * top, "Floor") is { } hit)
        {
            SetPosition(hit.Point with { Z = 0 });
            Turn(Transform.Position.X >= lastX);
            PlaySound("Landing2");
        }
        else
        {
            BackToDefaultPosition();
        }
    }

    private void Turn(bool isRight) => Transform.Angles = new Vector3(0, isRight ? 180 : 0, 0);
}
