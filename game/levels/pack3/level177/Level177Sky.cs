using Platform.Sounds;

namespace Tamsel;

/// <summary>The sword in the stars, whose tip Patrick must shoot into place. A stroke over its stars before that is announced as "Blunt",
/// and after a miss as "Astray".</summary>
public sealed class Level177Sky : ConstellationDrawer
{
    /// <summary>Where Patrick's star must lie.</summary>
    public BoxCollider patrickStarCol = null!;
    public LineSnapPoint patrickStar = null!;
    public Sound swordSound = null!;
    public SceneObject abel = null!;
    public SceneObject abelSwear = null!;

    private bool HasTip => patrickStar.Object.Active && patrickStarCol.Bounds.Contains(patrickStar.Transform.Position);

    public void AddSnapPoint(LineSnapPoint point) => snapPoints.Add(point);

    public override bool IsComplete() => HasTip && base.IsComplete();

    public override void EndDrag()
    {
        base.EndDrag();
        if (IsComplete())
        {
            StartRoutine(CoComplete());
        }
        else if (HasTip)
        {
            AnnounceMiss();
        }
        else if (currentSnapPoints.Count > 1 && !level.IsPausing)
        {
            level.Announce(patrickStar.Object.Active ? "Astray" : "Blunt");
        }
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        level.Announce("Sworn");
        SoundManager.Instance.PlaySE("Solved2");
        yield return 0.5f;

        SoundManager.Instance.StopBGM();
        abel.Active = false;
        abelSwear.Active = true;
        SoundManager.Instance.PlaySE(swordSound);
        yield return 1f;
        level.Complete();
    }
}
