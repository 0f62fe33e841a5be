/*
 * Drops the chest and decides the level by what it meets. Level235Kai calls ReleaseChest, and
 * CoFall then waits while CollisionEnterStep sets IsOpened or IsFloored. The first of the two to
 * be set shuts out the other. An opened chest leads to the victory, anything else to a reload.
 */
namespace Tamsel;

/// <summary>The locked chest. It opens only when it falls on Pepe's sword.</summary>
public sealed class Level235Chest : Unit
{
    public SpriteRenderer sr = null!;
    public Sprite openSprite = null!;

    /// <summary>Below this height it has only grazed the sword.</summary>
    public float detectY;

    public SceneObject particle = null!;
    public Body rb = null!;
    public SceneObject world = null!;
    public TouchScrollControllerUnit touchScrollController = null!;
    public CameraScrollController cameraScrollController = null!;
    public Transform scrollTarget = null!;
    public CompleteSwitcher switcher = null!;
    public ShakeController shakeController = null!;
    public Level235Pepe pepe = null!;

    private const float LongestFall = 5;
    private const int Headline = 3020;

    public bool IsOpened { get; private set; }

    public bool IsFloored { get; private set; }

    public override bool Detect()
    {
        shakeController.StartShake(0.2f, 0.01f);
        PlaySound("Denied");
        return base.Detect();
    }

    public void ReleaseChest()
    {
        // Picking it up made the chest a child of Kai, so it must leave him before it can fall on
        // its own.
        Object.Parent = world;
        StartRoutine(CoFall());
    }

    protected override void CollisionEnterStep(Contact contact)
    {
        if (IsOpened || IsFloored || rb.Type == BodyType.Kinematic) // the ground on which it stood at first does not count
        {
            return;
        }

        // A touch of the sword below detectY sets neither flag, so the chest falls on and can
        // still end on the floor.
        if (contact.Other.Object.PhysicsLayer == "UnitB" && Transform.LocalPosition.Y >= detectY)
        {
            OpenBox();
            pepe.OnHitPepe(Transform.Position);
        }
        else if (contact.Other.Object.PhysicsLayer == "Floor")
        {
            PlaySound("Switch");
            IsFloored = true;
            level.Announce("Floored");
        }
    }

    private void OpenBox()
    {
        (sr.Sprite, particle.Active, IsOpened) = (openSprite, true, true);
        level.Announce("Burst");
    }

    private IEnumerator CoFall()
    {
        SetInputState(false);
        cameraScrollController.ScrollTo(scrollTarget.Position, 0.5f, null);
        yield return 0.5f;

        // Until this line the body is kinematic and CollisionEnterStep ignores its contacts.
        rb.Type = BodyType.Dynamic;
        PlaySEInLevel("Fall");
        pepe.hitCol.Active = true;
        touchScrollController.DisableScroll(true);
        cameraScrollController.SetTarget(scrollTarget);
        // The time limit covers a chest that meets neither sword nor floor: after 5 seconds both
        // flags are still false, and the level is reloaded without the extra second of waiting.
        for (float time = 0; time < LongestFall && !IsFloored && !IsOpened; time += World.FrameTime)
        {
            yield return null;
        }

        if (IsOpened)
        {
            yield return 2f;
            cameraScrollController.RemoveTarget();
            switcher.Complete(true, Headline, 0);
            yield break;
        }

        if (IsFloored)
        {
            yield return 1f;
        }

        level.FailAndReloadLevel();
    }
}
