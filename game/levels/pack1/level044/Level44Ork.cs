using Platform.Sounds;

namespace Tamsel;

/// <summary>The ork who minds the horse. Shooting him fails the level, unless the horse has bolted already.</summary>
public sealed class Level44Ork : ArrowTarget
{
    public Level44Horse horse = null!;

    protected override void OnArrowHit()
    {
        base.OnArrowHit();
        SoundManager.Instance.PlaySE("Monster1");
        if (!horse.IsDead)
        {
            GameController.Instance.level.FailAndReloadLevel();
        }
    }
}
