namespace Tamsel;

/// <summary>Who or what carries a number in a number battle. It may have the states "Wins" and "Loses".</summary>
public class MathBattleUnit : SceneComponent
{
    /// <summary>The seconds in which units and floors dissolve.</summary>
    internal const float FadeTime = 0.5f;

    public Type type = Type.Enemy;
    public Cell pos;
    public int val;
    public Label textNum = null!;
    public NoiseDead dead = null!;

    public enum Type
    {
        Player,
        Enemy,
        Multiple,

        /// <summary>A bomb.</summary>
        Damage,
    }

    public bool IsDead { get; private set; }

    protected MathBattleController controller { get; private set; } = null!;

    public void Init(MathBattleController controller)
    {
        this.controller = controller;
        Transform.LocalPosition = controller.GridToPoint(pos);
        UpdateVal(val);
    }

    public void UpdateVal(int val)
    {
        this.val = Math.Max(val, 0);
        textNum.Text = FormattableString.Invariant($"{(type == Type.Multiple ? "x" : "")}{this.val}");
    }

    public void Dead()
    {
        (IsDead, textNum.Object.Active) = (true, false);
        dead.Dead(FadeTime, 0, isSetInactive: true);
    }

    public void Act(string state) => Get<ClipPlayer>()?.PlayIfAny(state);
}
