namespace Tamsel;

/// <summary>Lets the hero fight this unit, blow by blow, until one falls. Both need a <see cref="UnitParam"/> and the states "Attack", "Win", "Lose"
/// and "Default"; a looping state "Fight" replaces "Attack" where there is one. Beating the last enemy wins the level.</summary>
public class UnitActionFight : UnitAction
{
    private const float AttackInterval = 0.75f;

    private static readonly Color DamageColor = Util.ColorFromRGB(209, 105, 86);

    /// <summary>The hero, and his position in the fight relative to the enemy.</summary>
    public Unit target = null!;
    public Vector3 targetPosOffset;

    /// <summary>Whether the hero stays where he has won, instead of going home.</summary>
    public bool isTargetStaying;

    /// <summary>A state of the scene (see <see cref="PuzzleShow"/>) that is played before the win, if this is the last fight.</summary>
    public string? ending;

    private Unit unit = null!;
    private ClipPlayer? eAnim;
    private ClipPlayer? pAnim;
    private UnitParam eParam = null!;
    private UnitParam pParam = null!;

    public override void Execute(Unit unit, Unit? invoker)
    {
        this.unit = unit;
        unit.level.SetInputState(false);
        target.Transform.Position = unit.Transform.Position + targetPosOffset;
        if (isTargetStaying)
        {
            target.defaultPos = target.Transform.LocalPosition;
        }

        (eAnim, eParam) = (Object.GetBelow<ClipPlayer>(), Get<UnitParam>()!);
        (pAnim, pParam) = (target.Object.GetBelow<ClipPlayer>(), target.Get<UnitParam>()!);
        StartRoutine(CoFight());
    }

    /// <summary>Wins the level if no enemy is left, and returns whether it did.</summary>
    protected virtual bool CheckComplete()
    {
        bool isOver = World.FindAll<UnitParam>().TrueForAll(fighter => fighter.isPlayer || fighter.IsDead);
        if (isOver && ending is not null)
        {
            unit.level.CompleteAfter(ending);
        }
        else if (isOver)
        {
            unit.level.Complete();
        }

        return isOver;
    }

    private static void Play(ClipPlayer? anim, string state) => GameController.Instance.PlayAnimation(anim, state);

    private static void Attack(ClipPlayer? anim) => Play(anim, anim?.Has("Fight") == true ? "Fight" : "Attack");

    private static bool Strike(Unit unit, string sound, UnitParam by, UnitParam on)
    {
        unit.SetSpriteColor(DamageColor, 0.2f);
        SoundManager.Instance.PlaySE(sound);
        return on.Damage(by.attack - on.defense);
    }

    /// <summary>The hero strikes first, and a beaten fighter does not strike back.</summary>
    private IEnumerator CoFight()
    {
        (float pAttackTime, float eAttackTime, float time) = (0.2f, 0.25f, 0);
        bool isEnemyAnim = false;
        bool isWon = false;
        bool isLost = false;
        Attack(pAnim);
        while (!isWon && !isLost)
        {
            time += World.FrameTime;
            if (time >= 0.35f && !isEnemyAnim)
            {
                isEnemyAnim = true;
                Attack(eAnim);
            }

            pAttackTime -= World.FrameTime;
            if (pAttackTime <= 0)
            {
                pAttackTime += AttackInterval;
                isWon = Strike(unit, "Hit", pParam, eParam);
            }

            eAttackTime -= isEnemyAnim && !isWon ? World.FrameTime : 0;
            if (eAttackTime <= 0 && !isWon)
            {
                eAttackTime += AttackInterval;
                isLost = Strike(target, "Hit2", eParam, pParam);
            }

            yield return null;
        }

        if (isWon)
        {
            yield return 0.35f;
        }

        StartRoutine(isWon ? CoWin() : CoLose());
    }

    private IEnumerator CoLose()
    {
        Play(eAnim, "Win");
        Play(pAnim, "Lose");
        SoundManager.Instance.PlaySE("Lose");
        yield return 1.5f;
        unit.level.LoseAndReload();
    }

    private IEnumerator CoWin()
    {
        Play(eAnim, "Lose");
        Play(pAnim, "Win");
        SoundManager.Instance.PlaySE("PickItem");
        eParam.IsDead = true;
        eParam.HideUI();
        yield return CoGainExp(eParam.exp);
        yield return null;
        while (pParam.uiParam.IsAnimPlaying)
        {
            yield return null;
        }

        Play(pAnim, "Default");
        target.BackToDefaultPosition();
        target.ResetSprite();
        yield return null;
        if (CheckComplete())
        {
            pParam.uiParam.Object.Active = false;
            Play(pAnim, "Win");
        }
        else
        {
            unit.level.SetInputState(true);
        }
    }

    /// <summary>Adds experience to the hero and raises his level each time his bar is full. The rest is kept for the next fight.</summary>
    private IEnumerator CoGainExp(int exp)
    {
        UIUnitParam ui = pParam.uiParam;
        while (exp > 0)
        {
            int next = pParam.levelUpExp[pParam.level];
            int add = Math.Min(next - pParam.exp, exp);
            exp -= add;
            pParam.exp += add;
            ui.UpdateExpGauge(pParam.exp, next, 1);
            while (ui.IsAnimPlaying)
            {
                yield return null;
            }

            if (pParam.exp >= next)
            {
                pParam.exp = 0;
                pParam.Levelup();
                SoundManager.Instance.PlaySE("Solved");
            }

            yield return null;
        }
    }
}
