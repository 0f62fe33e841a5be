namespace Tamsel;

/// <summary>The demon of the drawing game, who flies straight at his target. Unturned, he looks to the left.</summary>
public sealed class PhysicsDemon : PhysicsGameUnit
{
    public Transform target = null!;
    public float speed = 5;

    protected override void FrameStep()
    {
        if (!IsActive)
        {
            return;
        }

        velocity = (target.Position - Transform.Position).AsVector2().Direction() * speed;
        if (controller.player is { } player)
        {
            Transform.LocalAngles = new Vector3(0, player.Transform.Position.X >= Transform.Position.X ? 180 : 0, 0);
        }
    }

    protected override void CollisionEnterStep(Contact contact)
    {
        if (contact.Other.Object.Tag == "Player")
        {
            contact.Other.Get<PhysicsGamePlayer>()?.Attacked();
            controller.Failed("Caught");
        }
    }
}
