namespace Tamsel;

/// <summary>A thing on the stage map that is dragged to a target while its level waits behind the map. At all other times it lies still,
/// and a finger on it scrolls the map. Its target and its range have the same parent as it has.</summary>
public abstract class MapDragUnit : SceneComponent, IDragHandler
{
    /// <summary>The rectangle in which it must be dropped.</summary>
    public Transform targetRectTransform = null!;

    /// <summary>The rectangle that it cannot leave, if there is one.</summary>
    public Transform? moveRange;

    /// <summary>What asks for it at the target, seen only while it can be dragged.</summary>
    public SceneObject? outline;

    /// <summary>Whether it can be dragged in this opening of the map. A subclass may ask for more in its creation step.</summary>
    public bool isActive { get; protected set; }

    public bool isComplete { get; private set; }

    protected Area Area => Transform.Area;

    /// <summary>The lower and the left edge of the target belong to it, the other two do not.</summary>
    protected virtual bool IsAtTarget => (Area.AnchoredPosition, BoxOf(targetRectTransform)) is var (place, target)
        && place.X >= target.Min.X && place.X < target.Max.X && place.Y >= target.Min.Y && place.Y < target.Max.Y;

    private IDragHandler? Scroller => isActive ? null : Object.GetAbove<ScrollView>();

    public void OnBeginDrag(PointerEvent touch) => Scroller?.OnBeginDrag(touch);

    public void OnDrag(PointerEvent touch)
    {
        Scroller?.OnDrag(touch);
        if (isActive && !isComplete)
        {
            Vector3 scale = Object.Parent!.Transform.Scale;
            Vector2 place = Area.AnchoredPosition + (touch.Delta / new Vector2(scale.X, scale.Y));
            if (moveRange is not null)
            {
                Box range = BoxOf(moveRange);
                place = Vector2.Min(Vector2.Max(place, range.Min + (Area.Size / 2)), range.Max - (Area.Size / 2));
            }

            Area.AnchoredPosition = place;
        }
    }

    /// <summary>Beside the target it stays where it was dropped.</summary>
    public void OnEndDrag(PointerEvent touch)
    {
        Scroller?.OnEndDrag(touch);
        if (isActive && !isComplete && IsAtTarget)
        {
            isComplete = true;
            StartRoutine(CoComplete());
        }
    }

    /// <summary>What follows the drop. Time stands still behind the map until this sets <c>World.TimeScale</c> to 1.</summary>
    protected abstract IEnumerator CoComplete();

    /// <summary>Its level is the one at whose stage it lies; one that a level has made itself belongs to that level.</summary>
    protected override void CreateStep() => isActive = GameController.Instance?.RunningLevel is { IsFinished: false }
        && (Object.GetAbove<MapPlace>() is not { } place || place.level == User.Instance.currentLevel);

    protected override void StartStep() => outline?.Active = isActive;

    private static Box BoxOf(Transform rect) => new(rect.Area.AnchoredPosition - (rect.Area.Size / 2), rect.Area.AnchoredPosition + (rect.Area.Size / 2));
}
