namespace Tamsel;

/// <summary>The swarm of gargoyles that fly into the gate and out of it. Each pair of numbers is the least and the most.</summary>
public sealed class Level161GargoyleController : SceneComponent
{
    public Level161Gargoyle gargoyleTemplate = null!;
    public FinalGate gate = null!;
    public Vector2 spawnInterval;

    /// <summary>How far from the gate a gargoyle turns up or vanishes.</summary>
    public float moveDistance;

    /// <summary>The size at the gate, and far out.</summary>
    public Vector2 scaleRange;
    public Vector2 speedRange;

    /// <summary>How many there are at the start.</summary>
    public int numBurst = 6;

    private float time;
    private float t;

    public void SpawnGargoyle()
    {
        bool isInbound = World.Decoration.Range(0f, 1f) >= 0.5f;
        (float sin, float cos) = MathF.SinCos(World.Decoration.Range(0f, MathF.PI));
        Vector3 inner = gate.Transform.Position;
        Vector3 outer = inner + (new Vector3(cos, sin, 0) * moveDistance);
        float speed = World.Decoration.Range(speedRange);
        Level161Gargoyle gargoyle = gargoyleTemplate.Object.Clone().Get<Level161Gargoyle>()!;
        if (isInbound)
        {
            gargoyle.Init(outer, inner, scaleRange.Y, scaleRange.X, speed);
        }
        else
        {
            gargoyle.Init(inner, outer, scaleRange.X, scaleRange.Y, speed);
        }
    }

    public void Next() => (time, t) = (World.Decoration.Range(spawnInterval), 0);

    protected override void StartStep()
    {
        for (int i = 0; i < numBurst; i++)
        {
            SpawnGargoyle();
        }

        Next();
    }

    protected override void FrameStep()
    {
        t += World.FrameTime;
        if (t >= time)
        {
            SpawnGargoyle();
            Next();
        }
    }
}
