namespace Tamsel;

/// <summary>A piece of floor or wall that breaks off, falls faster and faster, and is gone.</summary>
public sealed class BrokenFloor : SceneComponent
{
    /// <summary>Degrees that it turns in each frame.</summary>
    public Vector2 angleRange = new(-0.5f, 0.5f);

    /// <summary>Units a second.</summary>
    public Vector2 initialSpeedRange = new(2, 3);

    /// <summary>By how much it falls faster in each frame.</summary>
    public float speedUpVal = 1.02f;

    /// <summary>What turns, if not the whole piece.</summary>
    public Transform? body;
    public bool AutoStart;

    private const float Depth = -20;

    public void Fall() => StartRoutine(CoFall());

    protected override void StartStep()
    {
        if (AutoStart)
        {
            Fall();
        }
    }

    private IEnumerator CoFall()
    {
        float angle = World.Random.Range(angleRange);
        float speed = World.Random.Range(initialSpeedRange);
        while (Transform.Position.Y > Depth)
        {
            if (World.FrameTime > 0)
            {
                Transform.LocalPosition -= Vector3.UnitY * speed * World.FrameTime;
                speed *= speedUpVal;
                (body ?? Transform).LocalAngles += Vector3.UnitZ * angle;
            }

            yield return null;
        }

        Object.Destroy();
    }
}
