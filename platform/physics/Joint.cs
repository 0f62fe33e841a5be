using System.Numerics;
using Platform.Scene;
using Link = nkast.Aether.Physics2D.Dynamics.Joints.Joint;
using Solid = nkast.Aether.Physics2D.Dynamics.Body;

namespace Platform.Physics;

/// <summary>Holds the body of its object. Switched off, it lets go.</summary>
public abstract class Joint : SceneComponent
{
    /// <summary>The point of the object by which it is held.</summary>
    public Vector2 At;

    private Link? link;

    protected internal override string? Mistake => Get<Body>() is null ? $"a {GetType().Name} holds a Body, but {Object} has none" : null;

    /// <summary>The same point in the world.</summary>
    private protected Vector2 Anchor => Vector2.Transform(At, Transform.Flat);

    /// <summary>Ties what is there now, and unties what is not.</summary>
    internal void Renew(Simulation simulation)
    {
        Solid? held = Get<Body>()?.Twin?.Solid;
        if (link is not null && (link.BodyA != held || !Holds(link, simulation)))
        {
            Release();
        }

        if (link is null && held is not null && Tie(held, simulation) is { } tied)
        {
            link = tied;
            held.World.Add(link);
        }
    }

    internal void Release()
    {
        link?.World?.Remove(link); // a body that has gone has taken it along
        link = null;
    }

    protected override void EnableStep() => World.Simulation.Joints.Add(this);

    protected override void DisableStep()
    {
        World.Simulation.Joints.Remove(this);
        Release();
    }

    private protected abstract Link? Tie(Solid held, Simulation simulation);

    private protected abstract bool Holds(Link link, Simulation simulation);
}
