using Quorvik.Module;

namespace Tamsel;

/// <summary>Pepe, who stands in the line of fire until he is put on a step. Then the level announces "Seated".</summary>
public sealed class Level103Monkey : DragAndDropUnit
{
    /// <summary>Where his feet must be dropped. He then stands at its object's place.</summary>
    public BoxCollider stepCol = null!;

    public override void EndDrag()
    {
        if (!stepCol.Bounds.Contains(Transform.Position))
        {
            base.EndDrag();
            return;
        }

        IsDragging = false;
        Object.Parent = stepCol.Object.Parent;
        Transform.Position = stepCol.Transform.Position;
        IsInactive = true;
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Nope);
        level.Announce("Seated");
    }
}
