/*
 * Handles Abel's waking, his drag and his use of the key. GetWing plays the animation that fits
 * whether he is awake, with the light following him until he lands. Without the key, a drop on
 * Simon starts the shooting and a drop on the door only announces that it is locked. Once GetKey
 * has run, the door is opened during the drag itself, as soon as the key comes close enough.
 */
namespace Tamsel;

/// <summary>Abel, whom the wing wakes as well as the crown. He carries the key to the door.</summary>
public sealed class Level167Abel : Level167Hero
{
    private const float keyDetectLen = 0.6f;

    /// <summary>With the key he is held by the key, once the finger has moved so many units.</summary>
    private const float KeyGripWay = 1;

    public SimpleAnimationController downAnim = null!;
    public Level167Simon simon = null!;
    public SceneObject key = null!;
    public BoxCollider doorCol = null!;
    public Level167Controller controller = null!;

    /// <summary>What his light follows while the wing lifts him.</summary>
    public Transform sleepingBody = null!;
    public Transform wakeupBody = null!;

    public bool HasKey { get; private set; }

    public void GetKey()
    {
        key.Active = HasKey = true;
        simon.plan.Active = false;
    }

    public override void GetWing()
    {
        SimpleAnimationController anim = IsWakeUp ? BodyUp.Get<SimpleAnimationController>()! : downAnim;
        Routine follow = StartRoutine(CoFollowLight(IsWakeUp ? wakeupBody : sleepingBody));
        anim.PlayAnim(IsWakeUp ? "Floating" : "Wakeup", Land, isHandleInputState: true);

        void Land()
        {
            // The follow loop has no end of its own, so it must be stopped here or it would go on
            // moving the light.
            follow.Stop();
            anim.PlayDefault();
            Wakeup();
        }
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if (HasKey)
        {
            float way = Vector3.Distance(point + offset, defaultPos);
            // The grip slides from his body to the key so that he doesn't jump: at a way of 0.5
            // the offset is half changed, and from 1 on the key lies under the finger.
            offset = Vector3.Lerp(offset, Transform.Position - key.Transform.Position, MathF.Min(way / KeyGripWay, 1));
        }

        base.UpdateDrag(point, offset);
        if (!HasKey || Vector3.Distance(key.Transform.Position, doorCol.Bounds.Center) > keyDetectLen)
        {
            return false;
        }

        key.Active = false;
        ResetPosition();
        controller.Complete();
        return true;
    }

    /// <summary>
    /// With the key in hand both special cases are skipped, and a drop is just a landing.
    /// </summary>
    protected override void OnDrop()
    {
        if (!HasKey && IsIntersects(simon.col!))
        {
            simon.StartShoot(Transform.Position);
        }
        else if (!HasKey && IsIntersects(doorCol))
        {
            level.Announce("Locked");
        }
        else
        {
            PlaySound("Landing2");
            level.Announce("Dropped");
        }
    }

    private IEnumerator CoFollowLight(Transform target)
    {
        while (true)
        {
            sunlight.Transform.Position = target.Position;
            yield return null;
        }
    }
}
