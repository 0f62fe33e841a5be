using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>One of the four torches. It is a target only while Abel has fire for it.</summary>
public sealed class Level161Torch : Level161ArrowTarget
{
    /// <summary>Its place in the order, from 1.</summary>
    public int id;
    public SceneObject fire = null!;
    public Level161Controller controller = null!;
    public Sound fireSound = null!;

    public bool IsBurning => fire.Active;

    public override bool IsTarget => !IsBurning && !controller.IsLichDown && controller.abel.HasFire;

    public override bool OnAbelHit(Level161AbelArrow arrow)
    {
        base.OnAbelHit(arrow);
        if (!IsTarget)
        {
            return false;
        }

        Burn();
        arrow.StartFall();
        return true;
    }

    public void Burn()
    {
        fire.Active = true;
        GameController.Instance.SoundAndVibration(fireSound, Vibration.Mode.Pop);
        controller.Fire(this);
    }

    public void ResetFire() => fire.Active = false;
}
