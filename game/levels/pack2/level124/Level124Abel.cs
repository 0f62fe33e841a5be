namespace Tamsel;

/// <summary>Abel swimming after the finger: down to the monster alone, or up to the surface with the princess.</summary>
public sealed class Level124Abel : SceneComponent
{
    /// <summary>The shares of the remaining turn and of the remaining way that he makes in a second.</summary>
    private const float TurnRate = 3;
    private const float SwimRate = 0.5f;
    private const float BubbleTime = 2;

    public CameraScrollController cameraScrollController = null!;
    public bool HasPrincess;

    /// <summary>His sword, the monster's weak spot and the figure that strikes. Only the lone swimmer has them.</summary>
    public BoxCollider? swordCol;
    public BoxCollider? targetCol;
    public SceneObject? abelAttacking;
    public Level124Controller controller = null!;

    /// <summary>The height at which the dive ends.</summary>
    public float WaterY = 16.35f;

    /// <summary>Below this height he leaves bubbles.</summary>
    public float BubbleY = 11.5f;
    public BoxCollider swimArea = null!;
    public SceneObject bubbleTemplate = null!;

    private Quaternion rot;
    private Vector3 targetPos;

    protected override void StartStep()
    {
        if (controller.IsFinished)
        {
            Object.Active = false; // the air ran out while the monster fell
            return;
        }

        rot = Transform.Rotation;
        targetPos = Transform.Position;
        cameraScrollController.SetTarget(Transform);
        StartRoutine(CoShowBubble());
    }

    protected override void FrameStep()
    {
        if (GameController.Instance.level.disableInput)
        {
            return;
        }

        // a finger that is still down from before steers too
        if (InputManager.Instance.IsTouching)
        {
            Aim(InputManager.Instance.WorldTouchPosition);
        }

        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, rot, MathF.Min(World.FrameTime * TurnRate, 1));
        Transform.Position = Vector3.Lerp(Transform.Position, targetPos, MathF.Min(World.FrameTime * SwimRate, 1));
        if (HasPrincess && Transform.Position.Y >= WaterY)
        {
            SoundManager.Instance.PlaySE("Splash");
            Object.Active = false;
            controller.Complete();
        }
        else if (!HasPrincess && swordCol!.Bounds.Overlaps(targetCol!.Bounds))
        {
            abelAttacking!.Active = true;
            Object.Active = false;
        }
    }

    private void Aim(Vector3 finger)
    {
        float halfWidth = cameraScrollController.ScreenSize.X;
        Bounds water = swimArea.Bounds;
        float top = HasPrincess ? float.MaxValue : water.Max.Y;
        targetPos = new Vector3(Math.Clamp(finger.X, -halfWidth, halfWidth), Math.Clamp(finger.Y, water.Min.Y, top), 0);
        Vector3 way = targetPos - Transform.Position;
        if (way.Length() > 0.01f)
        {
            rot = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
        }
    }

    private IEnumerator CoShowBubble()
    {
        while (true)
        {
            yield return BubbleTime;
            SoundManager.Instance.PlaySE("Water");
            if (Transform.Position.Y < BubbleY)
            {
                GameController.Instance.ShowParticle(bubbleTemplate, Transform.Position);
            }
        }
    }
}
