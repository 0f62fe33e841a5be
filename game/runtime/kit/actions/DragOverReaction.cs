namespace Tamsel;

/// <summary>Answers the idea of carrying a thing somewhere: when the unit beside it is dragged into one of the zones, the level announces the state
/// with the same index (see <see cref="PuzzleShow"/>). The drag goes on.</summary>
public sealed class DragOverReaction : SceneComponent
{
    public List<BoxCollider> zones = [];
    public List<string> states = [];

    private DragAndDropUnit unit = null!;
    private int lastZone = -1;

    protected override string? Mistake =>
        Get<DragAndDropUnit>() is null || zones.Count != states.Count ? $"{Object} needs a unit that is dragged, and one state for each zone" : null;

    protected override void StartStep() => unit = Get<DragAndDropUnit>()!;

    protected override void FrameStep()
    {
        int zone = unit.IsDragging ? zones.FindIndex(area => unit.IsIntersects(area)) : -1;
        if (zone >= 0 && zone != lastZone)
        {
            unit.level.Announce(states[zone]);
        }

        lastZone = zone;
    }
}
