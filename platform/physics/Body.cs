using System.Numerics;
using Platform.Scene;

namespace Platform.Physics;

/// <summary>Makes an object heavy: it falls, is pushed, and pushes. Its shape are the colliders on it and below it, down to the next
/// body. Code may place it like any other object.</summary>
public sealed class Body : SceneComponent
{
    public BodyType Type;

    /// <summary>How much of gravity it feels. Less than 0 lets it rise.</summary>
    public float Gravity = 1;
    public float Mass = 1;

    /// <summary>The share of its speed that it loses in a second without touching anything.</summary>
    public float Damping;
    public BodyFreeze Freeze;

    /// <summary>Whether it takes part at all. If not, it stands still and touches nothing, but its colliders still have their bounds.</summary>
    public bool Simulated = true;

    /// <summary>The physics layers of the solid things that it goes through. Triggers still feel it.</summary>
    public List<string> Passes = [];

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float Spin { get => Turning * 180 / MathF.PI; set => Turning = value * MathF.PI / 180; }

    /// <summary>Bodies that have come to rest sleep until something touches them.</summary>
    public bool IsAwake => Twin?.Solid.Awake ?? true;

    protected internal override string? Mistake => Mass > 0 ? null : "a body needs a mass above 0";

    internal Twin? Twin { get; set; }

    /// <summary>The spin as the solver counts it.</summary>
    internal float Turning { get; set; }

    /// <summary>The push of this frame.</summary>
    internal Vector2 Force { get; set; }

    /// <summary>Where it shall be after the next step.</summary>
    internal Vector2? Goal { get; set; }

    /// <summary>Pushes it for the length of one frame. While time stands still, nothing comes of it.</summary>
    public void AddForce(Vector2 force) => Force += World.TimeScale > 0 ? force : default;

    /// <summary>Hits it once.</summary>
    public void AddImpulse(Vector2 impulse) => Velocity += impulse / Mass;

    /// <summary>Moves it to a point within the next step, so that it pushes what is in its way. It keeps the speed of that.</summary>
    public void MoveTo(Vector3 point) => Goal = new Vector2(point.X, point.Y);

    public void Wake() => Twin?.Wake();

    protected override void CreateStep() => World.FindUnknownLayers([.. Passes]);

    protected override void EnableStep() => World.Simulation.Bodies.Add(this);

    /// <summary>What is shown again begins at rest.</summary>
    protected override void DisableStep()
    {
        (Velocity, Turning) = (default, 0);
        World.Simulation.Remove(this);
    }

    /// <summary>The body to which the colliders of an object belong.</summary>
    internal static Body? Of(SceneObject thing)
    {
        for (SceneObject? above = thing; above is not null; above = above.Parent)
        {
            if (above.Get<Body>() is { Enabled: true } body)
            {
                return body;
            }
        }

        return null;
    }
}
