using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>Gordon has one thunderbolt. It must find all slimes on the tray at once.</summary>
public sealed class Level33Mage : Spellcaster
{
    /// <summary>One bolt. Each slime that is struck gets its own.</summary>
    public SceneObject thunderParticleTemplate = null!;
    public BoxCollider targetArea = null!;
    public List<Level33Slime> slimes = [];
    public Button thunderButton = null!;
    public Sound thunderSound = null!;

    public void OnPressThunderButton()
    {
        Cast(thunderButton, Vibration.Mode.Pop);
        foreach (Level33Slime slime in slimes)
        {
            if (targetArea.Bounds.Contains(slime.Transform.Position))
            {
                GameController.Instance.ShowParticle(thunderParticleTemplate, slime.Transform.Position);
                slime.Dead();
            }
            else
            {
                slime.StopMove();
            }
        }

        if (slimes.Exists(slime => slime.IsDead))
        {
            SoundManager.Instance.PlaySE(thunderSound);
        }

        StartRoutine(slimes.TrueForAll(slime => slime.IsDead) ? CoComplete() : CoFailed());
    }
}
