using Quorvik.Module;

namespace Tamsel;

/// <summary>A gem that opens a door when it is dropped into its slot. It is one picture, and is carried above everything else.</summary>
public class MansionDragGem : DragAndDropOrderUnit
{
    public BoxCollider targetSlotCol = null!;

    /// <summary>Where it sits in the slot. It becomes a child of this, and so moves with the door.</summary>
    public SceneObject targetPosition = null!;
    public DoorPuzzleController controller = null!;

    /// <summary>Left out, the picture on its own object.</summary>
    public SpriteRenderer? sr;

    private SortingLayer defaultLayerName;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        SoundManager.Instance.PlaySE("Shining");
        sr ??= sprite!;
        (defaultLayerName, sr.Layer) = (sr.Layer, SortingLayer.Overlay);
    }

    public override void EndDrag()
    {
        sr!.Layer = defaultLayerName;
        if (level.IsPausing || !IsIntersects(targetSlotCol))
        {
            base.EndDrag();
            return;
        }

        Object.Parent = targetPosition;
        Transform.LocalPosition = Vector3.Zero;
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Pop);
        controller.Complete(1);
    }
}
