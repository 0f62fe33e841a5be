using System.Numerics;
using nkast.Aether.Physics2D.Dynamics.Joints;
using Link = nkast.Aether.Physics2D.Dynamics.Joints.Joint;
using Solid = nkast.Aether.Physics2D.Dynamics.Body;

namespace Platform.Physics;

/// <summary>Pulls a body to a point of the world like a soft spring.</summary>
public sealed class TargetJoint : Joint
{
    /// <summary>Where to. Without a target it does not pull.</summary>
    public Vector3? Target { get; set; }

    private protected override Link? Tie(Solid held, Simulation simulation) => Target is null ? null
        : new FixedMouseJoint(held, Twin.ToPoint(Anchor)) { MaxForce = 1000 * held.Mass, Frequency = 5, DampingRatio = 1 };

    private protected override bool Holds(Link link, Simulation simulation)
    {
        if (Target is { } target)
        {
            link.WorldAnchorB = new(target.X, target.Y);
        }

        return Target is not null;
    }
}
