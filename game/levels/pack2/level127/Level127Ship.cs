using Quorvik.Module;

namespace Tamsel;

/// <summary>The ship, which leaves when every paddle has its worker.</summary>
public sealed class Level127Ship : SceneComponent
{
    /// <summary>The seats, in the order in which they are filled.</summary>
    public List<Level127Paddler> paddlers = [];

    /// <summary>The deck, on which a worker is dropped.</summary>
    public BoxCollider col = null!;

    /// <summary>The share of its way that it has gone, over the time of the departure.</summary>
    public Curve endAnimCurve = null!;

    public CameraScrollController cameraScrollController = null!;
    public Level127Controller controller = null!;

    private const float targetX = 15;

    private int index;

    public bool IsComplete { get; private set; }

    /// <summary>Fills the next seat. Returns false if there is none.</summary>
    public bool SetPaddler()
    {
        if (index == paddlers.Count)
        {
            return false;
        }

        paddlers[index++].SetActive();
        SoundManager.Instance.PlaySE("Solved2");
        IsComplete = index == paddlers.Count;
        if (IsComplete)
        {
            StartRoutine(CoComplete());
        }

        return true;
    }

    private IEnumerator CoComplete()
    {
        Level level = GameController.Instance.level;
        controller.IsLaborDragging = true;
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        yield return cameraScrollController.CoScroll(cameraScrollController.CurrentPosition, Vector3.Zero, 1, null);

        paddlers.ForEach(seat => seat.PlayPaddle());
        SoundManager.Instance.PlaySE("Cheer");
        level.Announce("Depart");
        Vector3 start = Transform.Position;
        yield return GameController.Instance.CoTimeAction(3, p => Transform.Position = start with { X = start.X + (endAnimCurve.At(p) * targetX) });
        level.CompleteAfter("LeftBehind");
    }
}
