using Platform.Sounds;

namespace Tamsel;

/// <summary>Who stands where: cards are dragged from a sliding strip onto the places of a picture. Any card stays on any free place; when each
/// place holds its own, the board gives way to a closing scene.
/// <para>Below it the scene holds the places (<see cref="Level136TargetPos"/>), and the cards (<see cref="Level136Unit"/>) as children of the
/// strip. The strip starts at x 0 and has a picture of its own with an order below 100, so that the cards get their touches. A tap on one of the
/// arrows, which need colliders, slides it too.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Muddled" when the last place is filled and somebody stands wrong. Level 136 is an
/// example.</para></summary>
public class Level136Controller : SceneComponent
{
    /// <summary>The strip, which carries a <see cref="SlidingUnit"/>.</summary>
    public SceneObject ListTransform = null!;

    /// <summary>Holds the cards that have left the strip. Its parent is the whole board.</summary>
    public SceneObject ContainerTransform = null!;

    /// <summary>The closing scene, on a hidden object.</summary>
    public Timeline director = null!;

    /// <summary>The picture that stays after the closing scene.</summary>
    public SceneObject? CompleteImage;

    /// <summary>Shown while more cards lie to that side.</summary>
    public SceneObject ArrowR = null!;
    public SceneObject ArrowL = null!;
    public FadeCanvas fade = null!;

    private const int HeldOrder = 120;
    private const int EndingMessage = 99;

    /// <summary>How near its end the strip counts as being there, in units.</summary>
    private const float EndMargin = 0.1f;

    /// <summary>How far a tap on an arrow slides the strip, in units.</summary>
    private const float Stride = 8;

    private SlidingUnit listSlidingUnit = null!;
    private AudioSource? lichSound;

    public List<Level136Unit> units { get; private set; } = [];

    public List<Level136TargetPos> targets { get; private set; } = [];

    public bool isComplete { get; private set; }

    protected static Level level => GameController.Instance.level;

    public void StartDrag(Level136Unit card)
    {
        targets.Find(place => place.unit == card)?.RemoveUnit();
        card.Object.Parent = ContainerTransform;
        level.SortSprites(card.Object, HeldOrder);
    }

    /// <summary>The card takes the nearest free place that it overlaps, or goes back to the strip. A pause is no drop.</summary>
    public virtual void EndDrag(Level136Unit card)
    {
        List<Level136TargetPos> places = [.. targets.Where(place => !level.IsPausing && card.IsIntersects(place.col))
            .OrderBy(place => Vector3.DistanceSquared(place.Transform.Position, card.Transform.Position))];
        if (!places.Exists(place => place.SetUnit(card)))
        {
            places.FirstOrDefault()?.Refuse();
            card.BackToList();
            return;
        }

        isComplete = CompleteCheck();
        if (isComplete)
        {
            Complete();
        }
        else if (targets.TrueForAll(place => place.unit is not null))
        {
            level.Announce("Muddled");
        }
    }

    public bool CompleteCheck() => targets.TrueForAll(place => place.unit?.unitId == place.myUnitId);

    public virtual void Complete() => StartRoutine(CoPlayCompleteScene());

    public void PlayLichSound(bool on)
    {
        if (on)
        {
            lichSound?.Play();
        }
        else
        {
            lichSound?.Stop();
        }
    }

    protected override void StartStep()
    {
        lichSound = Get<AudioSource>();
        units = Object.GetAllBelow<Level136Unit>(hiddenToo: true);
        targets = Object.GetAllBelow<Level136TargetPos>();
        units.ForEach(card => card.Level136Init(this));
        float inside = level.ScreenBounds().Max.X - 1;
        ArrowL.Transform.Position = new Vector3(-inside, ArrowL.Transform.Position.Y, 0);
        ArrowR.Transform.Position = new Vector3(inside, ArrowR.Transform.Position.Y, 0);
        listSlidingUnit = ListTransform.Get<SlidingUnit>()!;
    }

    protected override void FrameStep()
    {
        if (isComplete)
        {
            return;
        }

        ArrowR.Active = ListTransform.Transform.Position.X > listSlidingUnit.minDistance + EndMargin;
        ArrowL.Active = ListTransform.Transform.Position.X < listSlidingUnit.maxDistance - EndMargin;
        if (IsTapped(ArrowR))
        {
            Slide(-Stride);
        }
        else if (IsTapped(ArrowL))
        {
            Slide(Stride);
        }
    }

    /// <summary>How each closing scene begins: the solved board stays for a moment, and it grows dark.</summary>
    protected IEnumerator CoLeaveBoard()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        yield return 0.5f;
        yield return fade.CoFadeOut(1);
    }

    private static bool IsTapped(SceneObject arrow) => arrow.Active && level.IsTouchObject(arrow.Get<BoxCollider>()!);

    private void Slide(float way)
    {
        Vector3 end = listSlidingUnit.AdjustPosition(ListTransform.Transform.Position + (Vector3.UnitX * way));
        SoundManager.Instance.PlaySE("Swing");
        StartRoutine(GameController.Instance.CoMove(ListTransform.Transform, end, 0.3f));
    }

    private IEnumerator CoPlayCompleteScene()
    {
        yield return CoLeaveBoard();

        ListTransform.Active = ContainerTransform.Parent!.Active = ArrowR.Active = ArrowL.Active = false;
        director.Object.Active = true;
        yield return null;
        yield return fade.CoFadeIn(1);

        yield return GameController.Instance.CoPlayDirector(director, null);
        director.Object.Active = false;
        CompleteImage?.Active = true;
        level.CompleteDark(EndingMessage);
    }
}
