using Platform.Sounds;

namespace Tamsel;

/// <summary>A battle in turns against the kraken. Each fighter in turn strikes the part that the player taps, or rests in the turret until his
/// next turn; then the kraken acts. A scene holds a `BattleFighter` for each fighter, a `BattleTarget` for each part and one `BattleTurret`,
/// and its own class says what the kraken does and when the battle is over.</summary>
public abstract class KrakenBattle : SceneComponent
{
    /// <summary>The fighters, in the order of their turns.</summary>
    public List<Level134Unit> units = [];
    public List<Level134Target> targets = [];
    public Level134CastleTarget castleTarget = null!;
    public Sound turnSound = null!;

    /// <summary>All that is hidden when the closing picture comes.</summary>
    public SceneObject game = null!;
    public FadeCanvas fade = null!;

    private Level134Unit turnUnit = null!;
    private Level134Target? selectTarget;
    private bool isPlayerTurn = true;
    private int index;

    protected static Level Level => GameController.Instance.level;

    /// <summary>Whether the kraken can reach the fighter.</summary>
    public bool IsTarget(Level134Unit unit) => castleTarget.CurrentUnit != unit;

    public virtual bool LoseCheck() => units.Exists(unit => unit.hp <= 0);

    /// <summary>Ends the battle if it is decided, and else begins the next turn.</summary>
    public abstract void Next();

    protected abstract void KrakenTurn();

    protected override void StartStep() => InitTurn();

    protected void PassTurn()
    {
        index = isPlayerTurn ? index + 1 : 0;
        isPlayerTurn = index < units.Count;
        InitTurn();
    }

    /// <summary>The music gives way to the kraken's last roar.</summary>
    protected void EndFight()
    {
        Level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Monster2");
    }

    protected void RemoveCastle()
    {
        castleTarget.RemoveUnit();
        castleTarget.Object.Active = false;
    }

    private void InitTurn()
    {
        if (isPlayerTurn)
        {
            turnUnit = units[index];
            StartRoutine(CoPlayerTurn());
        }
        else
        {
            KrakenTurn();
        }
    }

    private IEnumerator CoPlayerTurn()
    {
        bool hasRested = !IsTarget(turnUnit);
        if (hasRested)
        {
            castleTarget.RemoveUnit();
            turnUnit.Heal(castleTarget.HealVal);
        }

        SoundManager.Instance.PlaySE(hasRested ? castleTarget.healSound : turnSound);
        turnUnit.Select(true);
        turnUnit.ShowWish(castleTarget.CurrentUnit is null);
        targets.ForEach(target => target.Show());
        castleTarget.ShowTarget();
        yield return CoTouchWait();

        turnUnit.Select(false);
        targets.ForEach(target => target.Hide());
        castleTarget.HideTarget();
        yield return null;
        if (selectTarget is not null)
        {
            turnUnit.Attack(selectTarget);
            yield return turnUnit.attackTime;
        }

        selectTarget = null;
        Next();
    }

    /// <summary>A broken part is gone from the picture, so a touch where it was costs no turn.</summary>
    private IEnumerator CoTouchWait()
    {
        Predicate<Level134Target> isChosen = target => !target.IsDead && IsTouched(target.col);
        while ((selectTarget = targets.Find(isChosen)) is null)
        {
            if (IsTouched(castleTarget.col))
            {
                if (castleTarget.CurrentUnit is null)
                {
                    castleTarget.SetUnit(turnUnit);
                    yield break;
                }

                castleTarget.Refuse();
            }

            yield return null;
        }
    }

    private static bool IsTouched(Collider col) => !Level.disableInput && GameController.Instance.IsTouchDown(col);
}
