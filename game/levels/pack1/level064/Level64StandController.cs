namespace Tamsel;

/// <summary>The blind that hides the gargoyles. It has a slot for the face of each, and rolls up when all are filled.</summary>
public sealed class Level64StandController : SceneComponent
{
    public const int Empty = -1;

    private const int FirstOrder = 5;

    public Level64Controller controller = null!;

    /// <summary>The slots, in the order of the statues.</summary>
    public List<BoxCollider> targetCols = [];
    public List<Level64GargoyleFigure> figures = [];

    private readonly List<int> currentIds = [Empty, Empty, Empty, Empty, Empty];
    private List<SceneObject> figureObjects = [];
    private bool isComplete;

    private SimpleAnimationController Anim => Get<SimpleAnimationController>()!;

    public void Show()
    {
        List<int> ids = [0, 1, 2, 3, 4];
        Util.Shuffle(ids);
        for (int i = 0; i < figures.Count; i++)
        {
            figures[i].InitFigure(ids[i], controller.figureSprites[ids[i]]);
        }

        Object.Active = true;
        SoundManager.Instance.PlaySE("OpenDoor");
        GameController.Instance.VibrationNope();
        Anim.PlayAnimSimple("Show", isHandleInputState: false);
    }

    public void RemoveFigure(Level64GargoyleFigure figure)
    {
        if (currentIds.IndexOf(figure.id) is >= 0 and int slot)
        {
            currentIds[slot] = Empty;
        }
    }

    /// <summary>Returns whether the slot was free.</summary>
    public bool SetFigure(Level64GargoyleFigure figure, int slot)
    {
        if (currentIds[slot] != Empty)
        {
            return false;
        }

        currentIds[slot] = figure.id;
        figure.Transform.Position = targetCols[slot].Transform.Position;
        SoundManager.Instance.PlaySE("Landing");
        GameController.Instance.VibrationPeek();
        CheckComplete();
        return true;
    }

    /// <summary>Called after every drop, which may also be the one that earns the star.</summary>
    public void SortFigures()
    {
        controller.SortSprites(figureObjects, FirstOrder);
        if (!isComplete && controller.CheckStarComplete(currentIds))
        {
            Hide(controller.ShowStar);
        }
    }

    protected override void StartStep() => figureObjects = figures.ConvertAll(figure => figure.Object);

    private void CheckComplete()
    {
        if (!currentIds.Contains(Empty))
        {
            isComplete = true;
            Hide(() => controller.CheckAnswer(currentIds));
        }
    }

    private void Hide(Action then)
    {
        controller.SetInputState(false);
        SoundManager.Instance.PlaySE("Door");
        GameController.Instance.VibrationNope();
        Anim.PlayAnim("Hide", then);
    }
}
