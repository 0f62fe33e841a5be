using Quorvik.Module;

namespace Tamsel;

/// <summary>A picture cut into rings that are turned until it is whole. It lies below a <see cref="DoorPuzzle"/>, with interaction="Drag" and a
/// box. The picture is also whole with all rings upside down, so its fixed centre must look the same both ways. It announces "Centre" when that
/// is touched, "Turned" when a ring settles, "Askew" when the rings fit each other but not the centre, and "Solved".</summary>
public sealed class RingPuzzle : DragAndDropUnit
{
    /// <summary>The outer radius of each ring, before the puzzle is scaled.</summary>
    public List<float> radiuses = [];

    /// <summary>From the centre outwards. The centre never turns.</summary>
    public List<RingPuzzleRing> rings = [];

    private RingPuzzleRing? selectedRing;
    private float lastAngle;
    private int startRot;

    protected override string? Mistake => rings.Count < 2 || rings.Count != radiuses.Count ? $"{Object} needs a centre, rings, and a radius for each" : null;

    private bool AreRingsAligned => rings.Skip(1).All(ring => ring.CurrentRot == rings[1].CurrentRot);

    public bool CheckComplete() => AreRingsAligned && rings[1].CurrentRot is 0 or 180;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        int index = radiuses.FindIndex(radius => offset.Length() <= radius * Transform.LocalScale.X);
        if (index == 0)
        {
            level.Announce("Centre");
        }
        else
        {
            (selectedRing, lastAngle) = (index < 0 ? rings[^1] : rings[index], GetAngle(point));
            startRot = selectedRing.CurrentRot;
        }

        base.StartDrag(point, offset);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        float angle = GetAngle(point);
        selectedRing?.Rotate(angle - lastAngle);
        lastAngle = angle;
        return selectedRing is null;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        if (selectedRing is null)
        {
            return;
        }

        if (level.IsPausing) // a dialog is no move
        {
            selectedRing.CurrentRot = startRot;
        }

        selectedRing.FixRotate();
        selectedRing = null;
        SoundManager.Instance.PlaySE("Switch3");
        if (CheckComplete())
        {
            StartRoutine(CoComplete());
        }
        else
        {
            level.Announce(AreRingsAligned ? "Askew" : "Turned");
        }
    }

    private float GetAngle(Vector3 point) => float.RadiansToDegrees(MathF.Atan2(point.Y - Transform.Position.Y, point.X - Transform.Position.X));

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.PlaySE("Solved2");
        rings.ForEach(ring => ring.Complete());
        level.Announce("Solved");
        Object.GetAbove<DoorPuzzle>()?.Complete(1);
        yield return null;
    }
}
