namespace Tamsel;

/// <summary>A member of the lazy party. His first potion gets him up; on a second one he shows what he can do.</summary>
public sealed class Level281Unit : SceneComponent
{
    /// <summary>Where a potion can be dropped on him.</summary>
    public BoxCollider col = null!;
    public SceneObject highLight = null!;
    public Level281Controller controller = null!;

    /// <summary>Whether he is up.</summary>
    public bool IsActive;

    /// <summary>His two looks. The standing one has a box collider of its own.</summary>
    public SceneObject lazyObject = null!;
    public SceneObject activeObject = null!;
    public SceneObject? highlightActive;
    public SimpleAnimationController activeAnim = null!;
    public SimpleAnimationController lazyAnim = null!;
    public SceneObject sweat = null!;

    /// <summary>The fairy whom he uncovers when he flies off.</summary>
    public SceneObject? fairy;
    public Kind kind;

    private const float FairyRise = 2;

    private static readonly Vector3 FlightGoal = new(-10, 20, 0);

    public enum Kind
    {
        Abel,
        Patrick,
        Gil,
        Kai,
    }

    private static Level level => GameController.Instance.level;

    public void ShowHighlight(bool on) => highLight.Active = on;

    /// <summary>Gets him up without a potion. Returns false if he is up already.</summary>
    public bool WakeUp()
    {
        if (IsActive)
        {
            return false;
        }

        IsActive = true;
        lazyAnim.PlayAnim("Wakeup", StandUp);
        return true;
    }

    public void TakenPortion()
    {
        SceneObject effect = controller.effectTemplate.Clone(Object.Parent);
        (effect.Transform.Position, effect.Active) = (col.Bounds.Center, true);
        level.PlaySEInList("Recover");
        StartRoutine(!IsActive ? CoActive() : kind switch
        {
            Kind.Kai => CoFly(),
            Kind.Gil => CoFire(),
            _ => CoPowerup(),
        });
    }

    public void Complete()
    {
        if (kind == Kind.Kai)
        {
            controller.kaiSweat.Active = false;
            lazyAnim.PlayAnim("Joy", null);
        }
    }

    private void StandUp() => (lazyObject.Active, activeObject.Active) = (false, true);

    private void EndTurn()
    {
        if (!controller.CheckComplete())
        {
            level.SetInputState(true);
        }
    }

    private IEnumerator CoActive()
    {
        yield return 0.5f;
        StandUp();
        col = activeObject.Get<BoxCollider>()!;
        ShowHighlight(false);
        highLight = highlightActive ?? highLight;
        IsActive = true;
        level.Announce($"{kind}Up");
        EndTurn();
    }

    private IEnumerator CoPowerup()
    {
        yield return 0.5f;
        sweat.Active = false;
        activeAnim.PlayAnim("Powerup", null);
        level.PlaySEInList("Powerup");
        yield return 1f;
        activeAnim.PlayDefault();
        sweat.Active = true;
        EndTurn();
    }

    private IEnumerator CoFire()
    {
        yield return 0.5f;
        sweat.Active = false;
        activeAnim.PlayAnim("FireReady", null);
        yield return 1f;
        activeAnim.PlayAnim("Fire", null);
        controller.gilFire.Active = true;
        level.PlaySEInList("Fire");
        yield return 0.2f;
        if (controller.GetUnit(Kind.Abel).WakeUp() | controller.GetUnit(Kind.Patrick).WakeUp())
        {
            level.PlaySEInList("Wakeup");
        }

        yield return 0.8f;
        activeAnim.PlayDefault();
        sweat.Active = true;
        EndTurn();
    }

    private IEnumerator CoFly()
    {
        yield return 0.5f;
        controller.kaiSweat.Active = false;
        StandUp();
        yield return null;
        activeAnim.PlayAnim("Muscle", null);
        yield return 1f;
        level.PlaySEInList("Bird");
        level.PlaySEInList("BirdVoice");
        activeAnim.PlayAnim("Flying", null);
        bool freesFairy = fairy is not null && controller.IsUnusedPotion;
        if (freesFairy)
        {
            fairy!.Active = true;
            StartRoutine(GameController.Instance.CoMove(fairy.Transform, fairy.Transform.Position + (Vector3.UnitY * FairyRise), 1));

            // She can be caught as soon as she is seen. The next potion waits until he is gone.
            controller.potions.ForEach(potion => potion.IsInactive = true);
            level.SetInputState(true);
        }

        yield return GameController.Instance.CoMove(Transform, FlightGoal with { Z = Transform.Position.Z }, 1);
        if (freesFairy && !User.Instance.IsFairy(level.data.level))
        {
            SoundManager.Instance.PlaySE("Solved");
        }

        controller.potions.ForEach(potion => potion.IsInactive = false);
        EndTurn();
        Object.Active = false;
    }
}
