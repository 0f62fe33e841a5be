using Platform.Sounds;

namespace Tamsel;

/// <summary>The gargoyle who has the book. At the goal his escorts charge one by one, and he lets go of it if the runner outlasts them.</summary>
public sealed class Level157Boss : MathGameBoss
{
    public List<MathGameEnemy> enemies = [];

    /// <summary>Where the winged horse flies in the end.</summary>
    public Transform goalTarget = null!;
    public Sound wingSound = null!;

    public override void Appear()
    {
        base.Appear();
        ShowNumbers();
        Object.Active = true;
        StartRoutine(CoUpdate());
    }

    /// <summary>The gang flies ahead in plain view, so that the player knows how much power he will need.</summary>
    protected override void StartStep() => ShowNumbers();

    private void ShowNumbers() => enemies.ForEach(escort => escort.ShowOwnNumber());

    private IEnumerator CoUpdate()
    {
        SoundManager.Instance.PlaySE(wingSound);
        yield return CoEnter();
        yield return 1f;
        foreach (MathGameEnemy escort in enemies)
        {
            yield return player.CoChargedBy(escort.Transform, 0.3f);
            escort.GetItem(player, controller);
            GameController.Instance.VibrationPop();
            if (player.Power <= 0)
            {
                yield break;
            }

            yield return 0.5f;
        }

        SoundManager.Instance.PlaySE(wingSound);
        GameController.Instance.level.CompleteAfter("Won");
        yield return player.CoLeave(goalTarget, 3);
    }
}
