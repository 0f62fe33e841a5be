/*
 * Passes trigger contacts on to the PhysicsGamePlayer of the touching collider, which then wins,
 * slows or turns; a collider without one has no effect.
 */
namespace Tamsel;

/// <summary>A zone of the drawing game that does something to the walker who enters its trigger.</summary>
public sealed class PhysicsGameObject : SceneComponent
{
    public Type type;

    public enum Type
    {
        DirectionChanger,
        SlowFloor,
        Goal,
    }

    protected override void TriggerEnterStep(Collider other)
    {
        PhysicsGamePlayer? walker = other.Get<PhysicsGamePlayer>();
        switch (type)
        {
            case Type.Goal:
                walker?.Goaled();
                break;
            case Type.SlowFloor:
                // Sets the rate rather than multiplying it, so slow floors don't add up: speed 3
                // gives 1.5.
                walker?.ChangeSpeed(0.5f);
                break;
            default:
                walker?.ChangeDirection();
                break;
        }
    }

    protected override void TriggerExitStep(Collider other)
    {
        // Only the slow floor has an effect to undo on leaving.
        if (type == Type.SlowFloor)
        {
            other.Get<PhysicsGamePlayer>()?.ChangeSpeed(1);
        }
    }
}
