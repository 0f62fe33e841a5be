namespace Tamsel;

/// <summary>Somebody who says goodbye when he is dropped on Abel.</summary>
public sealed class Level151Unit : DragAndDropOrderUnit
{
    public BoxCollider abelCol = null!;

    /// <summary>His scene with Abel, which plays "Action" while he himself is hidden. The last one has the level's ending instead.</summary>
    public SceneObject? targetObject;
    public SimpleAnimationController? targetAnim;

    /// <summary>The seconds into his scene at which the others are startled; with 0 or less they are not.</summary>
    public float surpriseDelay = -1;
    public float surpriseTime = 1;
    public Level151Controller controller = null!;
    public List<SceneObject> surpriseObjects = [];

    /// <summary>What is shown from the end of his scene on, such as his handprint.</summary>
    public List<SceneObject> keepsakes = [];

    /// <summary>1 for the one who must come last.</summary>
    public int id;

    public bool IsComplete { get; private set; }

    public bool IsLast => id == 1;

    private SimpleAnimationController anim { get; set; } = null!;

    public override void EndDrag()
    {
        if (level.IsPausing || !IsIntersects(abelCol))
        {
            base.EndDrag();
            anim.PlayAnim("Jump", anim.PlayDefault);
        }
        else if (!IsLast)
        {
            SayGoodbye();
        }
        else if (controller.IsAllUnitComplete())
        {
            controller.StartComplete();
        }
        else
        {
            base.EndDrag();
            level.Announce("TooEarly");
        }
    }

    public void Surprise() => Show("Surprise", isStartled: true);

    public void Reset() => Show("Default", isStartled: false);

    protected override void CreateStep()
    {
        base.CreateStep();
        anim = Object.GetBelow<SimpleAnimationController>()!;
    }

    private void SayGoodbye()
    {
        EndDragNoSound();
        (Object.Active, targetObject!.Active, IsComplete) = (false, true, true);
        targetAnim!.PlayAnim("Action", Return, isHandleInputState: true);
        if (surpriseDelay > 0)
        {
            controller.SetAllCharaSurprise(this, surpriseDelay, surpriseTime);
        }
    }

    private void Return()
    {
        (Object.Active, targetObject!.Active) = (true, false);
        keepsakes.ForEach(keepsake => keepsake.Active = true);
    }

    private void Show(string state, bool isStartled)
    {
        anim.PlayAnimSimple(state, isHandleInputState: false);
        surpriseObjects.ForEach(sign => sign.Active = isStartled);
    }
}
