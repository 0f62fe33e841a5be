namespace Tamsel;

/// <summary>Watches the queue: it is won when only the knight is left, and lost when he has fallen.</summary>
public sealed class Level21Controller : SceneComponent
{
    public List<Level21FallingUnit> enemies = [];
    public Level21FallingUnit knight = null!;

    private bool isFinished;

    protected override void FrameStep()
    {
        if (isFinished)
        {
            return;
        }

        if (knight.IsDead)
        {
            Finish();
            knight.level.FailAndReloadLevel();
        }
        else if (!knight.IsFalling && enemies.TrueForAll(enemy => enemy.IsDead))
        {
            Finish();
            knight.level.CompleteAfter("Complete");
        }
    }

    private void Finish()
    {
        isFinished = knight.IsLevelFinished = true;
        enemies.ForEach(enemy => enemy.IsLevelFinished = true);
    }
}
