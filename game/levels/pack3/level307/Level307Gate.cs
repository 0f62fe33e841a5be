using Platform.Sounds;

namespace Tamsel;

/// <summary>A portcullis that can be lifted for a second and then falls, unless the brick is put under it.</summary>
public sealed class Level307Gate : DragAndDropUnit
{
    /// <summary>Its lowest and highest local y.</summary>
    public Vector2 moveYRange;

    /// <summary>The local y from which it counts as open.</summary>
    public float openDetectY;

    /// <summary>The local y at which it rests on the brick.</summary>
    public float rubbleTopY;
    public Sound doorSound = null!;

    /// <summary>The gateway.</summary>
    public BoxCollider escapeCol = null!;

    /// <summary>The height at which the brick stands in the gateway.</summary>
    public Transform rubblePos = null!;

    public Level307Unit brick = null!;

    /// <summary>Those who must get through.</summary>
    public List<Level307Unit> units = [];

    private const float MaxRisePerFrame = 0.1f;
    private const float MaxLiftTime = 1;

    /// <summary>From then on it trembles in the hand.</summary>
    private const float TiringTime = 0.4f;

    private Vector3 lastPoint;
    private float time;
    private float moveLen;
    private bool isPlaySound;

    /// <summary>Whether the brick holds it open.</summary>
    public bool IsRubble { get; private set; }

    public bool IsOpen => Height >= openDetectY;

    public bool IsAllEscaped => units.TrueForAll(unit => unit.IsRubble || unit.IsEscaped);

    private float Height
    {
        get => Transform.LocalPosition.Y;
        set => Transform.LocalPosition = Transform.LocalPosition with { Y = Math.Clamp(value, moveYRange.X, moveYRange.Y) };
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        (lastPoint, time, moveLen, isPlaySound) = (point, 0, 0, false);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        float rise = Math.Clamp(point.Y - lastPoint.Y, 0, MaxRisePerFrame);
        lastPoint = point;
        moveLen += rise;
        if (moveLen >= 0.1f && !isPlaySound)
        {
            isPlaySound = true;
            SoundManager.Instance.PlaySE(doorSound);
        }

        Height += rise;
        if (time < TiringTime && time + World.FrameTime >= TiringTime)
        {
            level.Announce("Heavy");
        }

        time += World.FrameTime;
        return time >= MaxLiftTime;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        SoundManager.Instance.StopSE(doorSound);
        if (IsOpen && brick.IsDragging && brick.IsIntersects(escapeCol))
        {
            level.EndDrag(); // it comes down on a brick that another finger still holds in the gateway
        }

        StartRoutine(CoFalling());
    }

    public void SetRubble(Unit unit)
    {
        unit.Transform.Position = unit.Transform.Position with { Y = rubblePos.Position.Y };
        moveYRange.X = rubbleTopY;
        Height = Math.Max(Height, rubbleTopY);
        IsRubble = IsInactive = true;
        level.Announce("Jammed");
    }

    public void CheckComplete()
    {
        if (IsAllEscaped)
        {
            Complete();
        }
    }

    public void Complete()
    {
        level.SetInputState(false);
        level.Announce("Through");
        GameController.Instance.DelayedAction(level.Complete, 0.5f);
    }

    private IEnumerator CoFalling()
    {
        IsInactive = true;
        float startY = Height;
        for (float speed = 0.1f; Height > moveYRange.X; speed *= World.Growth(1.5f))
        {
            Height -= speed * World.FrameTime;
            yield return null;
        }

        bool isSlam = startY - moveYRange.X > 0.2f;
        if (isSlam)
        {
            level.PlaySEInList("CloseGate");
        }

        if (IsRubble)
        {
            PlaySound("Solved");
        }
        else
        {
            IsInactive = false;
            if (!level.disableInput)
            {
                level.Announce(isSlam ? "Slam" : "Rattle");
            }
        }
    }
}
