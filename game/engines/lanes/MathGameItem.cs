using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>A sum that lies in a lane of a number run, and changes the power of the runner who takes it.</summary>
public class MathGameItem : SceneComponent
{
    /// <summary>The speed that each point of a <see cref="Type.SpeedUp"/> adds, in units a second.</summary>
    private const float SpeedPerPoint = 0.1f;

    public Type type;
    public int val;
    public Label text = null!;

    /// <summary>A picture of one half, which a division shows in place of its text.</summary>
    public SceneObject? half;

    /// <summary>What an item looks like that raises the power, and one that lowers it.</summary>
    public SceneObject? gainLook;
    public SceneObject? lossLook;

    public enum Type
    {
        Add,
        Sub,
        Mul,
        Div,
        SpeedUp,
    }

    public bool IsDead { get; protected set; }

    /// <summary>False for an item that only stands for an empty lane.</summary>
    public virtual bool IsSeen => true;

    protected bool IsLoss => type is Type.Sub or Type.Div;

    public virtual void Init(MathGameNode node)
    {
        (type, val) = (node.type, node.val);
        gainLook?.Active = !IsLoss;
        lossLook?.Active = IsLoss;
        if (type == Type.Div && half is not null)
        {
            (half.Active, text.Enabled) = (true, false);
            return;
        }

        text.Text = FormattableString.Invariant(type switch
        {
            Type.Add => $"+{val}",
            Type.Sub when node.isEnemy => $"{val}",
            Type.Sub => $"-{val}",
            Type.Mul => $"x{val}",
            Type.Div => $"1/{val}",
            _ => (FormattableString)$"",
        });
    }

    public virtual void GetItem(MathGamePlayer player, MathGameController controller)
    {
        (Sound? sound, string answer) = type == Type.SpeedUp ? (controller.speedUpSound, "SpeedUp")
            : IsLoss ? (controller.powerDownSound, "Loss") : (controller.powerUpSound, "Gain");
        if (type == Type.SpeedUp)
        {
            controller.SpeedUp(val * SpeedPerPoint);
        }

        if (sound is not null)
        {
            GameController.Instance.SoundAndVibration(sound, Vibration.Mode.Pop);
        }

        GameController.Instance.level.Announce(answer);
        player.SetPower(AppliedTo(player.Power));
        SceneObject effect = controller.particlePlus.Clone(player.particlePosition);
        (effect.Transform.LocalPosition, effect.Active) = (Vector3.Zero, true);
        Dead();
    }

    public void Dead() => (IsDead, Object.Active) = (true, false);

    protected int AppliedTo(int power) => type switch
    {
        Type.Add => power + val,
        Type.Sub => power - val,
        Type.Mul => power * val,
        Type.Div => val == 0 ? 0 : power / val,
        _ => power,
    };
}
