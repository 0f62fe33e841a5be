/*
 * While enabled, it sits in the drawing manager's list, through which Freeze stores velocity and
 * spin when a stroke begins and Unfreeze restores them when it ends.
 */
namespace Tracewell;

/// <summary>A body that stands still while a stroke is drawn, and afterwards goes on as before.</summary>
public sealed class Skarn_FreezableElement : SceneComponent
{
    private Skarn_DrawingManager? manager;
    private Vector2 _velocity;
    private float _angularVelocity;

    private Body _rigidbody2 => field ??= Get<Body>()!;

    public void Freeze()
    {
        (_velocity, _angularVelocity) = (_rigidbody2.Velocity, _rigidbody2.Spin);
        _rigidbody2.Freeze = BodyFreeze.Everything;
    }

    /// <summary>
    /// The manager can call this after the first press even with freezeWhileDrawing off; without an
    /// earlier Freeze, velocity and spin become zero.
    /// </summary>
    public void Unfreeze()
    {
        if (_rigidbody2.Type != BodyType.Static)
        {
            (_rigidbody2.Freeze, _rigidbody2.Velocity, _rigidbody2.Spin) = (BodyFreeze.Nothing, _velocity, _angularVelocity);
            _rigidbody2.Wake();
        }
    }

    protected override void EnableStep()
    {
        manager = World.Find<Skarn_DrawingManager>();
        manager?.freezableElementList.Add(this);
    }

    /// <summary>
    /// Uses the manager found on enabling, or does nothing if there was none.
    /// </summary>
    protected override void DisableStep() => manager?.freezableElementList.Remove(this);
}
