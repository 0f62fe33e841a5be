namespace Tamsel;

/// <summary>Opens the door when the torches have been lit in the right order. It announces (<see cref="PuzzleShow"/>) "Lit" or "OutOfOrder" after
/// each of them, so that nobody goes on in vain without a sign.</summary>
public sealed class Level318Controller : SceneComponent
{
    public List<Level318Torch> torches = [];
    public SceneObject door = null!;

    /// <summary>Where the open door stands.</summary>
    public float doorTargetX;

    private const float FailDelay = 1;

    /// <summary>The torches that burn, in the order in which they were lit.</summary>
    private readonly List<Level318Torch> firedTorches = [];

    private static Level Level => GameController.Instance.level;

    private bool IsInOrder => firedTorches.Index().All(lit => lit.Item.index == lit.Index);

    public void OnFire(Level318Torch torch)
    {
        firedTorches.Add(torch);
        Level.Announce(IsInOrder ? "Lit" : "OutOfOrder");
        if (firedTorches.Count < torches.Count)
        {
            return;
        }

        Level.SetInputState(false);
        if (IsComplete())
        {
            StartRoutine(CoComplete());
        }
        else
        {
            GameController.Instance.DelayedAction(Level.FailAndReloadLevel, FailDelay);
        }
    }

    public bool IsComplete() => firedTorches.Count >= torches.Count && IsInOrder;

    private IEnumerator CoComplete()
    {
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        yield return 0.2f;
        Level.PlaySEInList("Door");
        Vector3 start = door.Transform.LocalPosition;
        yield return GameController.Instance.CoTimeAction(1, t => door.Transform.LocalPosition = start with { X = float.Lerp(start.X, doorTargetX, MathF.Min(t, 1)) });
        Level.CompleteAfter("Solved");
    }
}
