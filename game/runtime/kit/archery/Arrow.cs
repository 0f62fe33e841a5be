namespace Tamsel;

/// <summary>Flies until it hits an <see cref="ArrowTarget"/>, leaves the screen or has flown for too long.</summary>
public class Arrow : SceneComponent
{
    /// <summary>How far from the middle of the world it can fly to the sides, and up and down.</summary>
    public Vector2 screenRect = new(9, 15);

    /// <summary>The seconds until it is gone.</summary>
    public float timeToDestroy = 5;

    /// <summary>Whether it has hit something already. Then it hits nothing more.</summary>
    public bool IsHit { get; set; }

    /// <summary>The seconds since it was shot.</summary>
    protected float time { get; set; }

    protected Body rb => field ??= Get<Body>()!;

    /// <summary>Shows it and launches it with an impulse, so a body with a mass above 1 flies slower.</summary>
    public virtual void Shoot(Vector2 velocity)
    {
        Object.Active = true;
        Transform.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(velocity.Y, velocity.X)));
        rb.AddImpulse(velocity);
    }

    public virtual void Remove() => Object.Destroy();

    protected override void FrameStep()
    {
        time += World.FrameTime;
        Vector3 place = Vector3.Abs(Transform.Position);
        if (place.X > screenRect.X || place.Y > screenRect.Y || time >= timeToDestroy)
        {
            Remove();
        }
    }
}
