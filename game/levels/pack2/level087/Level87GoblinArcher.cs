namespace Tamsel;

/// <summary>Shoots at the knight whenever his clip calls <see cref="OnShoot"/>. The last one to fall announces "Solved" and wins the level.</summary>
public sealed class Level87GoblinArcher : ArrowTarget
{
    /// <summary>Lies where his arrows start, which must be outside his own collider.</summary>
    public GoblinArrow arrowTemplate = null!;
    public Vector2 shootVec = new(1, 0);
    public Level87Knight knight = null!;
    public SceneObject shadow = null!;

    /// <summary>The archers who must be down too.</summary>
    public List<Level87GoblinArcher> others = [];

    private bool isComplete;

    private static Level level => GameController.Instance.level;

    public void OnShoot()
    {
        GoblinArrow arrow = arrowTemplate.Object.Clone(level.Object).Get<GoblinArrow>()!;
        arrow.Init(knight);
        arrow.Transform.Position = arrowTemplate.Transform.Position;
        arrow.Transform.LocalScale = arrowTemplate.Transform.Scale;
        arrow.Shoot(shootVec);
    }

    protected override void OnArrowHit()
    {
        isComplete = others.TrueForAll(other => other.IsDead);
        if (isComplete)
        {
            level.SetInputState(false);
            level.Announce("Solved");
        }

        StartRoutine(CoComplete());
    }

    private IEnumerator CoComplete()
    {
        shadow.Active = false;
        yield return 1f;
        if (isComplete)
        {
            knight.anim.PlayAnimSimple("Win");
            level.Complete();
        }
    }
}
