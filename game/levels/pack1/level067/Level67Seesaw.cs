namespace Tamsel;

/// <summary>The seesaw with the coach on one end and a dragon on the other. It follows the finger that pulls either; left alone, the dragon sinks.</summary>
public sealed class Level67Seesaw : SceneComponent
{
    public Transform plank = null!;

    /// <summary>What rides on the two ends. Both stay upright.</summary>
    public Transform coachEnd = null!;
    public Transform dragonEnd = null!;
    public List<Level67Dragon> dragons = [];

    /// <summary>How far an end goes above and below the axle.</summary>
    public float swing = 1.6f;

    /// <summary>The speed of an end for each unit that the finger is ahead, and the speed at which the dragon sinks by himself.</summary>
    public float stiffness = 12;
    public float sinkSpeed = 3;

    /// <summary>The height of the dragon's end above the axle.</summary>
    private float height;
    private float? wanted;
    private int lastStop = -1;

    /// <summary>Pulls one end towards a height in the world, for one step.</summary>
    public void Pull(float y, bool isDragonEnd) => wanted = (y - Transform.Position.Y) * (isDragonEnd ? 1 : -1);

    protected override void StartStep() => height = -swing;

    protected override void FixedStep()
    {
        float speed = wanted is { } goal ? (goal - height) * stiffness : -sinkSpeed;
        wanted = null;
        height = Math.Clamp(height + (speed * World.FrameTime), -swing, swing);
        plank.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(height, dragonEnd.LocalPosition.X)));
        coachEnd.LocalPosition = coachEnd.LocalPosition with { Y = -height };
        dragonEnd.LocalPosition = dragonEnd.LocalPosition with { Y = height };
        foreach (Level67Dragon dragon in dragons)
        {
            Carry(dragon);
        }

        if (MathF.Abs(height) == swing && MathF.Sign(height) != lastStop)
        {
            lastStop = MathF.Sign(height);
            SoundManager.Instance.PlaySE(height > 0 ? "CreakUp" : "CreakDown");
        }
    }

    /// <summary>Who waits for his turn is only kept in place.</summary>
    private void Carry(Level67Dragon dragon)
    {
        if (dragon.Object.Active)
        {
            dragon.rb.Velocity = new Vector2(0, (dragonEnd.Position.Y - dragon.Transform.Position.Y) * World.FramesPerSecond);
        }
        else
        {
            dragon.Transform.Position = dragonEnd.Position;
        }
    }
}
