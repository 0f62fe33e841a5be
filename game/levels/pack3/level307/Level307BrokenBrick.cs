/*
 * Holds the loose brick in the wall until a flyer, tested with IsBumpedBy, knocks it down. Fall
 * starts a one-second drop that locks input, carries the brick to the place of fallenBrick, and
 * then shows that one in its stead.
 */
namespace Tamsel;

/// <summary>The brick that hangs loose in the wall.</summary>
public sealed class Level307BrokenBrick : Unit
{
    /// <summary>Takes its place on the floor.</summary>
    public Level307Unit fallenBrick = null!;
    public HitEffect hitEffectTemplate = null!;
    public ShakeController shakeController = null!;

    /// <summary>Whether it still hangs in the wall.</summary>
    public bool IsActive { get; private set; } = true;

    /// <summary>
    /// False during a pause and once the fall has begun; col has to be set by then.
    /// </summary>
    public bool IsBumpedBy(Unit flyer) => IsActive && !level.IsPausing && flyer.IsIntersects(col!);

    public override bool Detect()
    {
        shakeController.StartShake(0.2f, 0.04f);
        level.PlaySound("Denied");
        level.Announce("Slipped");
        return base.Detect();
    }

    public void Fall()
    {
        if (IsActive)
        {
            StartRoutine(CoFall());
        }
    }

    private IEnumerator CoFall()
    {
        // Cleared before the drop, so a second bump neither matches nor starts another fall.
        IsActive = false;
        level.EndDrag(); // a gate that another finger holds up falls
        level.SetInputState(false);
        hitEffectTemplate.Object.Clone(Object.Parent).Get<HitEffect>()!.Show(Transform.Position, 0, 0.5f, 1);
        level.PlaySEInList("Hit");
        (Vector3 from, Quaternion turn, Transform to) = (Transform.LocalPosition, Transform.LocalRotation, fallenBrick.Transform);
        level.PlaySEInList("Falling");
        level.Announce("Falling");
        yield return GameController.Instance.CoTimeAction(1, t =>
        {
            // Blends local values, so the landing matches only if both bricks are placed in the
            // same parent space.
            Transform.LocalPosition = Vector3.Lerp(from, to.LocalPosition, Math.Min(t, 1));
            Transform.LocalRotation = Quaternion.Slerp(turn, to.LocalRotation, Math.Min(t, 1));
        });
        level.PlaySEInList("Landing");
        (fallenBrick.Object.Active, Object.Active) = (true, false);
        level.SetInputState(true);
    }
}
