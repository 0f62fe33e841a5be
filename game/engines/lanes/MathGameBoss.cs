namespace Tamsel;

/// <summary>Who waits at the goal of a number run. A level derives from it, stages the fight and ends the level.</summary>
public class MathGameBoss : SceneComponent
{
    private const float EntranceTime = 2;

    public Vector3 startPosition;
    public Vector3 targetPosition;
    public MathGameController controller = null!;
    public MathGamePlayer player = null!;

    /// <summary>Called when the goal is reached.</summary>
    public virtual void Appear()
    {
    }

    /// <summary>Takes the steering away, and brings the runner to the middle of the world and the boss to his place.</summary>
    protected IEnumerator CoEnter()
    {
        player.SetDisactive();
        GameController.Instance.level.SetInputState(false);
        Vector3 from = player.Transform.Position;
        return GameController.Instance.CoTimeAction(EntranceTime, t =>
        {
            player.Transform.Position = Vector3.Lerp(from, Vector3.Zero, MathF.Min(t, 1));
            Transform.Position = Vector3.Lerp(startPosition, targetPosition, MathF.Min(t, 1));
        });
    }
}
