using Platform.Sounds;

namespace Tamsel;

/// <summary>Gordon, who makes an ice ball of the cold fire that is led to him.</summary>
public sealed class Level59Mage : Level59Unit
{
    public Level59Fireball fireballTemplate = null!;
    public Transform fireSpawnPos = null!;

    /// <summary>The glow of his staff, and where it is while he casts.</summary>
    public SceneObject lightEffect = null!;
    public Transform magicEffectPos = null!;
    public Sound fireSound = null!;

    private Vector3 defaultEffectPos;

    public override void Init(Level level)
    {
        base.Init(level);
        defaultEffectPos = lightEffect.Transform.LocalPosition;
    }

    public override void Dead()
    {
        lightEffect.Active = false;
        base.Dead();
    }

    public void Fire()
    {
        SoundManager.Instance.PlaySE(fireSound);
        anim.PlayAnim("Magic", OnMagicAnimEnd, isHandleInputState: true);
        lightEffect.Transform.LocalPosition = magicEffectPos.LocalPosition;
        GameController.Instance.ShowParticle(fireballTemplate.Object, fireSpawnPos.Position);
    }

    private void OnMagicAnimEnd()
    {
        anim.PlayDefault();
        lightEffect.Transform.LocalPosition = defaultEffectPos;
    }
}
