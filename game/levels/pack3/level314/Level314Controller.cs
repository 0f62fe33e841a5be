namespace Tamsel;

/// <summary>The battle by turns. It is lost when a friend falls, and won when every enemy has fallen or changed sides. The level needs the sounds
/// "EnemyAttack", "PlayerAttack", "Recover", "Charm" and "MiniDemon", and may answer the states "Charmed", "Beaten", "Lost" and "Solved".</summary>
public sealed class Level314Controller : SceneComponent
{
    /// <summary>All fighters, in the order of their turns.</summary>
    public List<Level314Unit> units = [];
    public int turn;

    /// <summary>Where the mini demon stands once he has changed sides.</summary>
    public Transform miniDemonPos = null!;
    public SceneObject heartEffect = null!;
    public SceneObject recoverEffectTemplate = null!;
    public HitEffect hitEffectTemplate = null!;

    private static GameController game => GameController.Instance;

    public Level314Unit currentUnit { get; private set; } = null!;

    public Level314Unit? targetUnit { get; private set; }

    public Level314Unit GetUnit(Level314Unit.Kind kind) => units.Find(unit => unit.kind == kind)!;

    /// <summary>Only the first choice of a turn counts.</summary>
    public void OnPressTargetIcon(Level314Unit target) => targetUnit ??= target;

    public void HideAllTargetIcon() => units.ForEach(unit => unit.targetIcon.Hide());

    public void StartTurn()
    {
        targetUnit = null;
        currentUnit = units[turn % units.Count];
        if (currentUnit.IsDead)
        {
            NextTurn();
        }
        else
        {
            StartRoutine(CoTurn());
        }
    }

    public void NextTurn()
    {
        if (units.Exists(unit => unit is { IsEnemy: false, IsDead: true }))
        {
            game.DelayedAction(game.level.FailAndReloadLevel, 0.5f);
        }
        else if (units.TrueForAll(unit => !unit.IsEnemy || unit.IsDead))
        {
            game.level.CompleteAfter("Solved");
        }
        else
        {
            turn++;
            StartTurn();
        }
    }

    protected override void StartStep()
    {
        units.ForEach(unit => unit.InitGame(this));
        StartTurn();
    }

    private IEnumerator CoTurn()
    {
        yield return currentUnit.CoStartTurn();
        yield return currentUnit.IsEnemy ? CoEnemyTurn() : CoPlayerTurn();
        NextTurn();
    }

    private IEnumerator CoEnemyTurn()
    {
        Level314Unit target = GetUnit(Level314Unit.Kind.Abel);
        yield return currentUnit.CoAttack(target);
        target.Damage(currentUnit.Atk);
        yield return 0.5f;
        yield return currentUnit.CoEndTurn();
    }

    private IEnumerator CoPlayerTurn()
    {
        bool isHealing = currentUnit.kind == Level314Unit.Kind.Charlotte;
        foreach (Level314Unit unit in units.Where(unit => isHealing ? unit.CanBeHealed : unit is { IsEnemy: true, IsDead: false }))
        {
            unit.ShowTargetIcon(isAttack: !isHealing);
        }

        while (targetUnit is null)
        {
            yield return null;
        }

        HideAllTargetIcon();
        yield return currentUnit.CoAttack(targetUnit);
        if (!isHealing)
        {
            targetUnit.Damage(currentUnit.Atk);
        }
        else
        {
            yield return 0.5f;
            if (targetUnit.IsEnemy)
            {
                yield return targetUnit.CoJoinPlayer();
                GetUnit(Level314Unit.Kind.Cyclopes).sweat!.Active = true;
            }
            else
            {
                targetUnit.Recover(currentUnit.Atk);
            }
        }

        yield return 0.5f;
        yield return currentUnit.CoEndTurn();
    }
}
