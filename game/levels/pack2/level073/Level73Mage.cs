using Platform.Sounds;

namespace Tamsel;

/// <summary>Gordon, whose fireballs push the boat the other way if he stands on it. Unturned, he looks to the left.</summary>
public sealed class Level73Mage : Level73Unit
{
    public Level73Fireball fireballTemplate = null!;
    public Transform fireSpawnPos = null!;

    /// <summary>The glow of his staff, and where it is while he casts.</summary>
    public SceneObject lightEffect = null!;
    public Transform magicEffectPos = null!;
    public Sound fireSound = null!;
    public SimpleAnimationController anim = null!;
    public Level73Boat boat = null!;

    private Vector3 defaultEffectPos;

    public override void Init(Level level)
    {
        base.Init(level);
        defaultEffectPos = lightEffect.Transform.LocalPosition;
    }

    /// <summary>The boat stops when he is lifted off it, or it could drift out of the reach of the only one who can move it.</summary>
    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        if (IsOnBoat)
        {
            boat.Stop();
        }
    }

    /// <param name="dir">1 throws it to the right, -1 to the left.</param>
    public void Fire(int dir)
    {
        Transform.LocalAngles = new Vector3(0, dir > 0 ? 180 : 0, 0);
        SoundManager.Instance.PlaySE(fireSound);
        anim.PlayAnim("Magic", OnMagicAnimEnd, isHandleInputState: true);
        lightEffect.Transform.LocalPosition = magicEffectPos.LocalPosition;
        GameController.Instance.ShowParticle(fireballTemplate.Object, fireSpawnPos.Position).Get<Level73Fireball>()!.SetDir(dir);
        if (IsOnBoat)
        {
            boat.AddForce(dir);
        }
    }

    public void OnMagicAnimEnd()
    {
        anim.PlayDefault();
        lightEffect.Transform.LocalPosition = defaultEffectPos;
    }

    /// <summary>Only he can move the boat, so he refuses to go while a friend is left behind.</summary>
    protected override bool MayLeave()
    {
        bool isNeeded = level.units.Exists(unit => unit != this && unit is Level73Unit { IsOnNearBank: true });
        if (isNeeded)
        {
            PlaySound("Denied");
            Detect();
        }

        return !isNeeded;
    }
}
