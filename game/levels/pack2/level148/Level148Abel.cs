using Platform.Sounds;

namespace Tamsel;

/// <summary>Abel in the dark. He is steered and listens until the rope has come down; only then can he be dragged.</summary>
public sealed class Level148Abel : DragAndDropUnit
{
    private const float ShineTime = 0.3f;

    /// <summary>His figure, which turns while the light and the signs around him do not.</summary>
    public SimpleAnimationController anim = null!;
    public Transform cameraTarget = null!;
    public SceneObject shadow = null!;
    public SceneObject grabPos = null!;
    public BoxCollider ropeCol = null!;
    public Level148Controller controller = null!;
    public Transform star = null!;
    public SceneObject starGuide = null!;
    public Sound starSound = null!;
    public SpriteRenderer starGuideBody = null!;

    /// <summary>Sparks that fly the same way and are seen longer than the arrow.</summary>
    public SceneObject starTrail = null!;

    /// <summary>What he hears, for the eye: waves that are turned towards the exit, and upright notes at their far end.</summary>
    public SceneObject waves = null!;
    public Transform notes = null!;

    /// <summary>The size of the notes at the edge of hearing, and at the exit.</summary>
    public Vector2 notesScale = new(0.5f, 1.6f);

    public void StartGrabRope() => IsInactive = false;

    public void Act(string state)
    {
        waves.Active = false;
        anim.PlayAnimSimple(state, isHandleInputState: false);
    }

    public void Turn(bool isMirrored) => anim.Transform.LocalAngles = new Vector3(0, isMirrored ? 180 : 0, 0);

    /// <summary>His ear is on the left of the picture, so he is mirrored for a sound from the right.</summary>
    public void Listen(Vector2 toExit, bool isAligned, float volume)
    {
        Act(isAligned ? "ListenBoth" : "Listen");
        Turn(!isAligned && toExit.X > 0);
        waves.Active = true;
        waves.Transform.LocalAngles = AnglesOf(toExit);
        notes.LocalAngles = -AnglesOf(toExit);
        notes.LocalScale = Vector3.One * float.Lerp(notesScale.X, notesScale.Y, volume);
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        defaultPos = Transform.LocalPosition;
    }

    /// <summary>The camera is far from the origin, so only his area limits him.</summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = AdjustPosition(point + offset + draggingOffset);
        return false;
    }

    public override void EndDrag()
    {
        if (level.IsPausing || !IsIntersects(ropeCol))
        {
            base.EndDrag();
            return;
        }

        (IsInactive, IsDragging, shadow.Active) = (true, false, false);
        Act("Hang");
        Object.Parent = grabPos.Parent;
        Transform.Position = grabPos.Transform.Position;
        controller.Finish();
    }

    protected override void FrameStep()
    {
        if (level.IsStarMode && !controller.isReached && level.IsTouchObject(col!))
        {
            starTrail.Active = false;
            starTrail.Active = true;
            starGuide.Transform.LocalAngles = starTrail.Transform.LocalAngles = AnglesOf(controller.TargetVec(Transform.Position, star.Position));
            StopAllRoutines();
            StartRoutine(CoShineStar());
            SoundManager.Instance.PlaySE(starSound);
        }
    }

    private static Vector3 AnglesOf(Vector2 way) => new(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));

    private IEnumerator CoShineStar()
    {
        starGuide.Active = true;
        yield return GameController.Instance.CoTimeAction(ShineTime, t => starGuideBody.Color = new Color(1, 1, 1, MathF.Max(1 - t, 0)));
        starGuide.Active = false;
    }
}
