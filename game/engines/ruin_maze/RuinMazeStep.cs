namespace Tamsel;

/// <summary>The stone before the key of a <see cref="RuinMazePlayer"/>. It is open when it has been pushed all the way right, or all the way down.
/// Let go past the middle of its rail, it rolls on to the right end by itself.
/// The hero can stand on it if it, or a child of it, is in the layer "Floor".</summary>
public sealed class RuinMazeStep : SlidingUnit
{
    public RuinMazePlayer? player;

    /// <summary>How many units before the end of its way it counts as open.</summary>
    private const float Slack = 0.2f;
    private const float DipDepth = 0.1f;
    private const float DipTime = 0.1f;

    /// <summary>In units a second.</summary>
    private const float RollSpeed = 6;

    private Vector3 startPos;

    public override void Init(Level level)
    {
        base.Init(level);
        startPos = Transform.LocalPosition;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isEnded = base.UpdateDrag(point, offset);
        player?.CheckKeyGet();
        return isEnded;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (dir == Dir.Horizontal && Transform.LocalPosition.X > startPos.X + ((minDistance + maxDistance) / 2))
        {
            StartRoutine(CoRoll());
        }
    }

    public bool IsOpened() => dir == Dir.Vertical
        ? Transform.LocalPosition.Y <= startPos.Y + minDistance + Slack
        : Transform.LocalPosition.X >= startPos.X + maxDistance - Slack;

    /// <summary>The height of the feet that are put down here. Who is put against the upper half of the stone is meant to stand on it.</summary>
    public float HeightFor(Vector3 feet) =>
        col is { Bounds: var stone } && stone.Contains(feet) && feet.Y > stone.Center.Y ? stone.Max.Y : feet.Y;

    /// <summary>A vertical step gives a little under the hero who lands on it.</summary>
    public void Move()
    {
        if (dir == Dir.Vertical)
        {
            StartRoutine(CoMove());
        }
    }

    private IEnumerator CoRoll()
    {
        float end = startPos.X + maxDistance;
        while (!IsDragging && Transform.LocalPosition.X < end)
        {
            Transform.LocalPosition = Transform.LocalPosition with { X = MathF.Min(Transform.LocalPosition.X + (RollSpeed * World.FrameTime), end) };
            SoundManager.Instance.KeepSEPlaying(slideSound);
            yield return null;
        }
    }

    private IEnumerator CoMove()
    {
        Vector3 rest = Transform.LocalPosition with { Y = MathF.Max(Transform.LocalPosition.Y, startPos.Y + minDistance) };
        yield return GameController.Instance.CoTimeAction(DipTime, t => Transform.LocalPosition = rest - new Vector3(0, DipDepth * t, 0));
        Transform.LocalPosition = rest;
    }
}
