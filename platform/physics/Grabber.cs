/*
 * Ties the body under a new finger to it with a joint, draws the joint's target along in each
 * frame, and destroys the joint when the finger lifts or is cancelled. The joints are kept by
 * touch number, so several fingers can hold at once.
 */
using System.Numerics;
using Platform.Input;
using Platform.Scene;

namespace Platform.Physics;

/// <summary>Lets fingers take the bodies of the scene, pull them about and throw them.</summary>
public sealed class Grabber : SceneComponent
{
    private readonly Dictionary<int, TargetJoint> held = [];

    protected internal override void FrameStep()
    {
        IReadOnlyList<Touch> touches = World.Device.Touches;
        for (int i = 0; i < touches.Count; i++)
        {
            Touch touch = touches[i];
            Vector3 point = World.Camera.ScreenToWorld(touch.Position);
            if (touch.Phase == TouchPhase.Began && World.EventSystem.Pick(touch.Position) is null && BodyAt(point) is { } body)
            {
                held[touch.Id] = body.Object.Add<TargetJoint>();
                // Kept in the body's own space, so the grip stays on the same spot when the body
                // turns.
                Vector3 grip = body.Transform.ToLocal(point);
                held[touch.Id].At = new Vector2(grip.X, grip.Y);
            }

            if (held.TryGetValue(touch.Id, out TargetJoint? joint) && joint != null)
            {
                // Also runs in the frame of the grab, so a new joint has its target at once.
                joint.Target = point;
                if (touch.Phase is TouchPhase.Ended or TouchPhase.Canceled)
                {
                    held.Remove(touch.Id);
                    joint.Destroy();
                }
            }
        }
    }

    /// <summary>Later in the scene is nearer to the player.</summary>
    private Body? BodyAt(Vector3 point)
    {
        Body? front = null;
        foreach (Collider collider in World.CollidersAt(point))
        {
            // The last dynamic body wins; a wall found after a crate leaves the crate chosen.
            front = collider.Object.GetAbove<Body>() is { Type: BodyType.Dynamic } body ? body : front;
        }

        return front;
    }
}
