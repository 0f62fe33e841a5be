using Quorvik.Module;

namespace Tamsel;

/// <summary>Hangs out of reach until it is shaken off its nail. From the floor it can be carried to the lock.</summary>
public sealed class Level80Key : DragAndDropUnit
{
    private const int Shakes = 10;
    private const float FallSpeed = 5;
    private const float SpeedGrowthPerFrame = 1.05f;
    private const float FadeTime = 1;

    public GyroController gyro = null!;

    /// <summary>Its height is the floor on which the key lands.</summary>
    public Transform dropTarget = null!;
    public BoxCollider keyTipCol = null!;
    public BoxCollider lockCol = null!;
    public Level80Treasure treasure = null!;
    public SpriteRenderer sr = null!;

    private bool isFinished;

    public override void Init(Level level)
    {
        base.Init(level);
        StartRoutine(CoUpdate());
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (!isFinished && keyTipCol.Bounds.Overlaps(lockCol.Bounds))
        {
            isFinished = true;
            treasure.Open();
            IsInactive = true;
            SetInputState(false);
            StartRoutine(CoFadeout());
        }
    }

    private IEnumerator CoUpdate()
    {
        for (int felt = 0; gyro.ShakeCount < Shakes;)
        {
            if (gyro.ShakeCount > felt && !level.IsShowing("Rumble"))
            {
                level.Announce("Rumble");
            }

            felt = gyro.ShakeCount;
            yield return null;
        }

        PlaySound("OpenDoor");
        Vector3 place = Transform.Position;
        float floor = dropTarget.Position.Y;
        for (float speed = FallSpeed; (place.Y -= speed * World.FrameTime) > floor; speed *= World.Growth(SpeedGrowthPerFrame))
        {
            Transform.Position = place;
            yield return null;
        }

        // After a miss it returns to the floor, not to the nail.
        SetPosition(place with { Y = floor });
        GameController.Instance.SoundAndVibration("PickItem", Vibration.Mode.Nope);
        level.Announce("Landed");
        yield return null;
        IsInactive = false;
    }

    private IEnumerator CoFadeout()
    {
        yield return GameController.Instance.CoTimeAction(FadeTime, t => sr.Color = new Color(1, 1, 1, 1 - Math.Clamp(t, 0, 1)));
        Object.Active = false;
    }
}
