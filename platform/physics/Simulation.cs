/*
 * Keeps a solver world in line with the scene and moves the scene by its results. Each Step
 * creates or removes twins, fits colliders to them, hands over speeds and forces, renews joints,
 * runs the solver and then lets the bodies follow. The order matters, as each stage reads what the
 * one before has set up. Bodies and colliders leave through Remove, which also clears away what
 * the solver holds of them.
 */
using nkast.Aether.Physics2D.Dynamics;
using Platform.Scene;
using Solid = nkast.Aether.Physics2D.Dynamics.Body;
using Space = nkast.Aether.Physics2D.Dynamics.World;

namespace Platform.Physics;

/// <summary>Moves the bodies of a world. In a scene without any it does nothing.</summary>
internal sealed class Simulation
{
    /// <summary>Small steps let high stacks come to rest and thin ropes hold heavy things.</summary>
    private const int StepsPerFrame = 3;

    private readonly Space space = new();
    private readonly List<Twin> twins = [];
    private readonly Contacts contacts = new();
    /// <summary>
    /// Handed to the solver by reference, so it cannot be readonly.
    /// </summary>
    private SolverIterations iterations = new()
    {
        VelocityIterations = 8,
        PositionIterations = 3,
        TOIVelocityIterations = 8,
        TOIPositionIterations = 20,
    };

    public Simulation()
    {
        space.Gravity = default; // each body feels its own share of it
        // Limb puts the collider into the Tag of each fixture it makes, and this relies on it.
        // Returning false makes the solver drop the contact, so such a pair is not reported as a
        // hit either.
        space.ContactManager.BeginContact = contact =>
        {
            (Collider a, Collider b) = ((Collider)contact.FixtureA.Tag, (Collider)contact.FixtureB.Tag);
            if (a.GoesThrough(b))
            {
                return false;
            }

            contacts.Hit(a, b);
            return true;
        };
        Wall = space.CreateBody();
    }

    public List<Collider> Colliders { get; } = [];

    public List<Body> Bodies { get; } = [];

    public List<Joint> Joints { get; } = [];

    /// <summary>What never moves.</summary>
    public Solid Wall { get; }

    /// <summary>Code may have changed anything since the last step, so everything is compared with what the solver knows.</summary>
    public void Step(float time)
    {
        // Without bodies the steps go on as long as contacts remain, so that contacts.Update is
        // still reached.
        if (Bodies.Count == 0 && contacts.IsNone)
        {
            return;
        }

        // Twins come before colliders, because Join takes a collider out if the body above it has
        // none.
        foreach (Body body in Bodies)
        {
            if (!body.Simulated)
            {
                Leave(body);
            }
            else
            {
                body.Twin ??= Add(body.Object, body);
            }
        }

        // Limb.Join places shapes by FromWorld, so each twin must have looked first; one made
        // during the joining looks in its constructor.
        twins.ForEach(static twin => twin.Look());
        foreach (Collider collider in Colliders)
        {
            Join(collider);
        }

        // Comes after the joining, since new or lost parts change how the mass is spread.
        foreach (Twin twin in twins)
        {
            twin.Follow(time);
        }

        foreach (Joint joint in Joints)
        {
            joint.Renew(this);
        }

        // The frame's time is divided, not multiplied: 0.03 becomes three steps of 0.01.
        for (int i = 0; i < StepsPerFrame; i++)
        {
            space.Step(time / StepsPerFrame, ref iterations);
        }

        space.ClearForces();
        // Any order will do, as Lead brings a carrying body up to date first. Force and Goal last
        // for one step and must be set again for the next.
        foreach (Body body in Bodies)
        {
            body.Twin?.Lead();
            (body.Force, body.Goal) = (default, null);
        }

        contacts.Update(Colliders);
    }

    public void Remove(Body body)
    {
        Bodies.Remove(body);
        Leave(body);
    }

    public void Remove(Collider collider)
    {
        Colliders.Remove(collider);
        Leave(collider);
    }

    private Twin Add(SceneObject thing, Body? body)
    {
        Twin twin = new(space, thing, body);
        twins.Add(twin);
        return twin;
    }

    /// <summary>
    /// Neighbours are woken while the solver still knows who touches or hangs on the body; once it
    /// is removed, sleepers would stay where they were.
    /// </summary>
    private void Remove(Twin twin)
    {
        twin.Wake();
        twins.Remove(twin);
        space.Remove(twin.Solid);
    }

    /// <summary>Makes a collider a part of the body above it, or of the scenery. Triggers stop nobody.</summary>
    private void Join(Collider collider)
    {
        collider.Owner = Body.Of(collider.Object);
        // A body that is not simulated takes its colliders out with it; they do not turn into
        // scenery.
        if (collider.Trigger || collider.Owner is { Twin: null })
        {
            Leave(collider);
            return;
        }

        if (collider.Owner is null)
        {
            collider.Limb.Scenery ??= Add(collider.Object, null);
        }

        collider.Limb.Join(collider.Owner?.Twin ?? collider.Limb.Scenery!);
    }

    private void Leave(Body body)
    {
        if (body.Twin is { } twin)
        {
            Remove(twin);
            body.Twin = null;
        }
    }

    /// <summary>
    /// The parts go before the scenery they may belong to, so Limb can still wake what rests on
    /// them.
    /// </summary>
    private void Leave(Collider collider)
    {
        collider.Limb.Leave();
        if (collider.Limb.Scenery is { } twin)
        {
            Remove(twin);
            collider.Limb.Scenery = null;
        }
    }
}
