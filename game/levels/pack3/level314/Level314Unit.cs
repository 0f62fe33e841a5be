/*
 * Holds one fighter's health, side and place, and plays his part of a turn for Level314Controller.
 * InitGame must come first, as it stores the controller, the full health and the resting place. In
 * a turn the controller runs CoStartTurn, CoAttack and CoEndTurn, and applies Damage or Recover
 * itself, because CoAttack only shows the blow. A fallen mini demon stays available, so that
 * CoJoinPlayer can bring him over to the friends.
 */
namespace Tamsel;

/// <summary>A fighter. The friends come from the right.</summary>
public sealed class Level314Unit : SceneComponent
{
    public Kind kind;
    public bool IsEnemy;
    public int Hp;

    /// <summary>The health that his blow takes, or that Charlotte gives.</summary>
    public int Atk;

    /// <summary>Has the state "Attack".</summary>
    public SimpleAnimationController anim = null!;
    public Level314TargetIcon targetIcon = null!;

    /// <summary>Marks a friend whose turn it is.</summary>
    public SceneObject? turnShadow;
    public SceneObject body = null!;

    /// <summary>What the fallen mini demon looks like.</summary>
    public SceneObject? deadBody;
    public SceneObject? sweat;

    /// <summary>From the start of his blow to its flash.</summary>
    public float showEffectTime = 0.15f;
    public Gauge gauge = null!;

    private const float Step = 2;

    private Level314Controller controller = null!;
    private Vector3 defaultPosition;

    public enum Kind
    {
        Abel,
        Charlotte,
        MiniDemon,
        Cyclopes,
    }

    public int HpMax { get; private set; }

    public bool IsDead { get; private set; }

    /// <summary>Whether Charlotte may choose him: Abel always, and the mini demon unless he still fights against her.</summary>
    internal bool CanBeHealed => kind == Kind.Abel || (kind == Kind.MiniDemon && (IsDead || !IsEnemy));

    private static GameController game => GameController.Instance;

    public void InitGame(Level314Controller controller)
    {
        // The Hp set in the scene becomes the maximum, so this must run before any damage.
        this.controller = controller;
        (defaultPosition, HpMax, targetIcon.unit) = (Transform.LocalPosition, Hp, this);
        HideIcons();
    }

    public void ShowTargetIcon(bool isAttack) => targetIcon.Show(isAttack);

    public void HideIcons()
    {
        targetIcon.Hide();
        ShowTurn(false);
    }

    public void Damage(int num)
    {
        // Health stops at 0: with 3 left, a blow of 5 gives 0 and the fighter falls.
        Hp = Math.Max(Hp - num, 0);
        if (Hp == 0)
        {
            Fall();
        }

        gauge.UpdateValue(Hp, HpMax);
    }

    public void Recover(int num)
    {
        Hp = Math.Min(Hp + num, HpMax);
        gauge.UpdateValue(Hp, HpMax);
    }

    public void ShowAttackEffect(Level314Unit target)
    {
        HitEffect flash = controller.hitEffectTemplate.Object.Clone(Object.Parent).Get<HitEffect>()!;
        // The target's icon serves as the point to aim at even while it is hidden, which is why
        // Fall and CoJoinPlayer move it to the body that is shown.
        flash.Show(target.targetIcon.Transform.Position, 0, 1, 50);
        game.level.PlaySEInList(IsEnemy ? "EnemyAttack" : "PlayerAttack");
    }

    public void ShowRecoverEffect(Level314Unit target)
    {
        SceneObject effect = controller.recoverEffectTemplate.Clone(Object.Parent);
        effect.Transform.Position = target.targetIcon.Transform.Position;
        effect.Active = true;
        game.level.PlaySEInList("Recover");
    }

    /// <summary>One step towards the other side.</summary>
    public IEnumerator CoStartTurn()
    {
        ShowTurn(true);
        // Enemies step 2 to the right and friends 2 to the left. The method has no yield of its
        // own, so the shadow is switched on at the call, before the returned routine runs.
        Vector3 goal = defaultPosition + new Vector3(IsEnemy ? Step : -Step, 0, 0);
        return game.CoTimeAction(0.3f, t => Transform.LocalPosition = Vector3.Lerp(defaultPosition, goal, MathF.Min(t, 1)));
    }

    public IEnumerator CoEndTurn()
    {
        HideIcons();
        Vector3 start = Transform.LocalPosition;
        return game.CoTimeAction(0.2f, t => Transform.LocalPosition = Vector3.Lerp(start, defaultPosition, MathF.Min(t, 1)));
    }

    public IEnumerator CoAttack(Level314Unit target)
    {
        // The flash has its own timer and does not wait for the animation; the loop below holds
        // the turn until "Attack" has ended.
        game.DelayedAction(() => ShowEffect(target), showEffectTime);
        bool isOver = false;
        anim.PlayAnim("Attack", () =>
        {
            anim.PlayDefault();
            isOver = true;
        });
        while (!isOver)
        {
            yield return null;
        }
    }

    /// <summary>The fallen mini demon gets up on the side of the friends.</summary>
    public IEnumerator CoJoinPlayer()
    {
        game.level.PlaySEInList("Charm");
        Recover(HpMax);
        // From here on NextTurn counts him among the friends, so he no longer stands in the way of
        // winning.
        IsDead = IsEnemy = false;
        deadBody!.Active = false;
        body.Active = true;
        targetIcon.Transform.LocalPosition = body.Transform.LocalPosition;
        controller.heartEffect.Active = true;
        game.level.Announce("Charmed");
        yield return 1.5f;

        controller.heartEffect.Active = false;
        gauge.Object.Active = true;
        game.level.PlaySEInList("MiniDemon");
        yield return game.CoMove(Transform, controller.miniDemonPos.Position, 1);

        // The new place becomes his resting place; without this, his next turn would start from
        // the old one. It is read back as a local position, since CoMove was given a world
        // position.
        defaultPosition = Transform.LocalPosition;
        body.Transform.LocalRotation = Quaternion.Identity;
        yield return 0.2f;
    }

    private void ShowEffect(Level314Unit target)
    {
        if (kind == Kind.Charlotte)
        {
            ShowRecoverEffect(target);
        }
        else
        {
            ShowAttackEffect(target);
        }
    }

    private void ShowTurn(bool isOn)
    {
        if (!IsEnemy && turnShadow is not null)
        {
            turnShadow.Active = isOn;
        }
    }

    private void Fall()
    {
        IsDead = true;
        // As an enemy he only swaps bodies and announces nothing. CanBeHealed is now true for him,
        // so Charlotte may choose him.
        if (kind == Kind.MiniDemon && IsEnemy)
        {
            body.Active = gauge.Object.Active = false;
            deadBody!.Active = true;
            targetIcon.Transform.LocalPosition = deadBody.Transform.LocalPosition;
            return;
        }

        body.Get<NoiseDead>()!.Dead(1, 0, isSetInactive: true);
        // The delay leaves the gauge visible for a moment after Damage has set it to 0.
        game.DelayedAction(() => gauge.Object.Active = false, 0.5f);
        if (sweat is not null)
        {
            sweat.Active = false;
        }

        game.level.Announce(IsEnemy ? "Beaten" : "Lost");
    }
}
