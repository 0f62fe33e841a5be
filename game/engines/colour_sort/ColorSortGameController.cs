namespace Tamsel;

/// <summary>The colour sort: tubes are dragged onto each other until each is empty or full of one colour. A level holds PotionColors and a
/// TubeStand for each tube, 2.45 or more apart and in rows 5.1 or more apart, as the exercise Potions shows. Its <see cref="mage"/> has the
/// state Complete. It may answer Poured, Sorted, Refused, Stuck and Solved (<see cref="PuzzleShow"/>); Stuck is a dead end, so the scene must
/// show that it has to be begun again.</summary>
public class ColorSortGameController : SceneComponent
{
    /// <summary>Of two tubes under a dragged one, the first counts.</summary>
    public List<TestTube> tubes = [];
    public ColorController colorController = null!;

    /// <summary>The palette: for each colour index of the tubes, the id of a colour.</summary>
    public List<int> colorIds = [];
    public SimpleAnimationController mage = null!;

    /// <summary>Whether a colour can only be poured onto itself or into an empty tube.</summary>
    public bool IsCheckTopColor;

    /// <summary>Seconds for each layer.</summary>
    public float PoringTime = 0.5f;

    /// <summary>What the tubes hold now.</summary>
    public TubeState State => new() { tubes = tubes.ConvertAll(tube => tube.Data) };

    private static Level Level => GameController.Instance.level;

    public Color GetColor(int idx) => colorController.GetColorSetById(IdOf(idx))!.color;

    /// <summary>The sign that swims in a colour, so that nobody has to tell the potions by their hue.</summary>
    public Sprite? GetSign(int idx) => World.Content.Sprite($"Tubes/Sign{IdOf(idx)}");

    /// <summary>The tube onto which this one is held.</summary>
    public TestTube? GetHitTube(TestTube tube)
    {
        foreach (TestTube other in tubes)
        {
            if (other != tube && other.IsIntersects(tube.hitCol))
            {
                return other;
            }
        }

        return null;
    }

    public void ResetHighlight() => tubes.ForEach(tube => tube.SetHighlight(false));

    public bool CheckComplete() => ColorGameSolver.CheckComplete(State);

    public virtual void Complete()
    {
        mage.PlayAnimSimple("Complete", isHandleInputState: false);
        Level.CompleteAfter("Solved");
    }

    /// <summary>Called after every pour.</summary>
    public virtual void CreateHistory()
    {
    }

    /// <summary>Called when the first tube was dropped on the second, and their colours do not match.</summary>
    public virtual void NGPut(TestTube t1, TestTube t2) => Level.Announce("Refused");

    internal void EndPour(TestTube target)
    {
        CreateHistory();
        if (target.IsComplete())
        {
            SoundManager.Instance.PlaySE("PickItem");
            target.PlayAnim("Sorted");
        }

        if (CheckComplete())
        {
            Complete();
            return;
        }

        Level.SetInputState(true);
        Level.TakeTouch();
        Level.Announce(IsCheckTopColor && !ColorGameSolver.EnableMove(State) ? "Stuck" : target.IsComplete() ? "Sorted" : "Poured");
    }

    protected override void StartStep() => tubes.ForEach(tube => tube.InitTube(this));

    private int IdOf(int idx) => colorIds[Math.Clamp(idx, 0, colorIds.Count - 1)];
}
