namespace Tamsel;

/// <summary>Abel, who waits at the far end of the hall. The hall scrolls while he is held near an edge of the picture.</summary>
public sealed class Level171Abel : DragAndDropUnit
{
    public MultiSlidingUnit multiSlidingUnit = null!;
    public SlidingUnit container = null!;
    public Level171Balloon balloon = null!;

    /// <summary>Points to the right edge, where he is to be held until the place of the dream is back in the picture.</summary>
    public SceneObject onward = null!;

    /// <summary>How wide those edges are, as a share of the picture.</summary>
    public float scrollMergin = 0.25f;

    /// <summary>Units a second.</summary>
    public float scrollRatio = 10;

    private bool IsInDream => balloon.IsShowing && IsIntersects(balloon.col);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        multiSlidingUnit.IsInactive = true;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        float x = World.Camera.WorldToViewport(point + offset).X;
        int way = x >= 1 - scrollMergin ? -1 : x <= scrollMergin ? 1 : 0;
        container.SetAdjustedPosition(container.Transform.Position + new Vector3(way * World.FrameTime * scrollRatio, 0, 0));
        Transform.Position = point + offset;
        balloon.ShowHighlight(IsInDream);
        onward.Active = World.Camera.WorldToViewport(balloon.Transform.Position).X > 1 - scrollMergin;
        return false;
    }

    public override void EndDrag()
    {
        balloon.ShowHighlight(false);
        onward.Active = false;
        multiSlidingUnit.IsInactive = false;
        if (IsInDream && !level.IsPausing)
        {
            IsDragging = false;
            balloon.SwichToAbel();
        }
        else
        {
            base.EndDrag();
        }
    }
}
