using Quorvik.Module;

namespace Tamsel;

/// <summary>The behemoth in its two forms, each with its own copies of the weak points.</summary>
public sealed class Level202Behemoth : SceneComponent
{
    public Color targetDeadColor;

    /// <summary>The calm form and the raging one.</summary>
    public SceneObject behemoth1 = null!;
    public SceneObject behemoth2 = null!;
    public NoiseDead noiseDead = null!;
    public Level202Controller controller = null!;

    private List<BehemothTarget> targets = [];

    public bool CheckDead => targets.TrueForAll(target => target.IsDead);

    /// <summary>Returns whether the hit counts: point 1 only on the calm form, all others only on the raging one.</summary>
    public bool OnArrowHit(BehemothTarget target)
    {
        bool counts = target is { IsDead: false } and ({ mode: 1, id: 1 } or { mode: 2, id: >= 2 });
        GameController.Instance.level.Announce(counts ? "Tickled" : target.refusal);
        if (counts)
        {
            DeadTarget(target.id);
        }

        return counts;
    }

    public void DeadTarget(int id)
    {
        targets.FindAll(target => target.id == id).ForEach(target => target.Dead());
        if (CheckDead)
        {
            Dead();
        }
        else
        {
            SoundManager.Instance.PlaySE("Monster3");
        }
    }

    public void Dead()
    {
        Show(isRaging: true, "Monster1");
        noiseDead.Dead(2, 0, isSetInactive: false);
        controller.Complete();
    }

    public void StartBull() => Show(isRaging: true, "Monster2");

    public void EndBull() => Show(isRaging: false, "Monster3");

    protected override void StartStep()
    {
        targets = Object.GetAllBelow<BehemothTarget>(hiddenToo: true);
        targets.ForEach(target => target.Init(this));
    }

    private void Show(bool isRaging, string sound)
    {
        (behemoth1.Active, behemoth2.Active) = (!isRaging, isRaging);
        SoundManager.Instance.PlaySE(sound);
    }
}
