using Platform.Sounds;

namespace Tamsel;

/// <summary>The torch in a hero's hand. It lights wall torches, goes out under water, and catches fire again at a burning one.</summary>
public sealed class MineHandTorch : SceneComponent
{
    public bool IsFired = true;
    public BoxCollider col = null!;
    public SceneObject fire = null!;

    /// <summary>The light around the hero.</summary>
    public SpriteMask mask = null!;
    public MineDungeon dungeon = null!;

    /// <summary>Their water puts it out at any height, so it must be seen to fall wherever he can pass.</summary>
    public List<MineWaterOutlet> outlets = [];
    public float waterDeadDistance = 0.5f;
    public Sound fireSound = null!;
    public Sound vanishSound = null!;

    /// <summary>Shown when it goes out.</summary>
    public SceneObject? smoke;

    private float lastX;

    public void OnFire()
    {
        SetFire(true);
        SoundManager.Instance.PlaySE(fireSound);
        MineDungeon.Remark("Relit");
    }

    public void Vanish()
    {
        SetFire(false);
        smoke?.Active = true;
        SoundManager.Instance.PlaySE(vanishSound);
        MineDungeon.Remark("TorchOut");
    }

    protected override void StartStep()
    {
        lastX = Transform.Position.X;
        SetFire(IsFired);
    }

    protected override void FrameStep()
    {
        if (IsUnderWater())
        {
            if (IsFired)
            {
                Vanish();
            }
        }
        else if (IsFired)
        {
            dungeon.TorchAt(col, isLit: false)?.OnFire();
        }
        else if (dungeon.TorchAt(col, isLit: true) is not null)
        {
            OnFire();
        }

        lastX = Transform.Position.X;
    }

    /// <summary>When the hero turns round, his torch changes sides at once; the water between counts too.</summary>
    private bool IsUnderWater()
    {
        foreach (MineWaterOutlet outlet in outlets)
        {
            float ahead = outlet.Transform.Position.X - Transform.Position.X;
            bool hasCrossed = ahead * (outlet.Transform.Position.X - lastX) < 0;
            if (outlet.Wets(hasCrossed ? 0 : ahead, waterDeadDistance))
            {
                return true;
            }
        }

        return false;
    }

    private void SetFire(bool isLit) => IsFired = fire.Active = mask.Object.Active = isLit;
}
