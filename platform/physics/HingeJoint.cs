using nkast.Aether.Physics2D.Dynamics.Joints;
using Link = nkast.Aether.Physics2D.Dynamics.Joints.Joint;
using Solid = nkast.Aether.Physics2D.Dynamics.Body;

namespace Platform.Physics;

/// <summary>Lets two bodies turn about a common point, as the links of a chain do. Without another body it is a nail in the wall.</summary>
public sealed class HingeJoint : Joint
{
    public Body? To;

    /// <summary>How far it may bend to either side from where it was tied, in degrees. Without a limit it turns freely.</summary>
    public float? Limit;

    protected internal override string? Mistake => To is not null && To == Get<Body>() ? $"{Object} cannot hang on itself" : base.Mistake;

    private protected override Link? Tie(Solid held, Simulation simulation)
    {
        float bend = float.DegreesToRadians(Limit ?? 0);
        return HolderIn(simulation) is not { } holder ? null
            : new RevoluteJoint(held, holder, Twin.ToPoint(Anchor), true) { LimitEnabled = Limit is not null, LowerLimit = -bend, UpperLimit = bend };
    }

    private protected override bool Holds(Link link, Simulation simulation) => link.BodyB == HolderIn(simulation);

    /// <summary>Whoever hung on a body that has been destroyed falls.</summary>
    private Solid? HolderIn(Simulation simulation) => To is null ? simulation.Wall : To.Twin?.Solid;
}
