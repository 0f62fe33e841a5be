namespace Tamsel;

/// <summary>Dalua's throne on castors. Abel rides along on its seat, and leaves when it stands below the window.</summary>
public sealed class Level52Throne : SlidingUnit
{
    private const float RollSeconds = 0.4f;

    public Level52Knight knight = null!;
    public BoxCollider seatCol = null!;
    public Transform window = null!;

    /// <summary>How far beside the middle of the window it may stand, in units.</summary>
    public float reach = 2;

    /// <summary>The x of the hall in which the ending is seen.</summary>
    public float endingHallX;

    private bool isLeaving;

    private bool CarriesKnight => !knight.IsDragging && seatCol.Enabled && knight.IsIntersects(seatCol)
        && knight.Transform.Position.Y > seatCol.Bounds.Center.Y;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        (bool isRidden, Vector3 before) = (CarriesKnight, Transform.Position);
        base.UpdateDrag(point, offset);
        if (isRidden)
        {
            knight.SetPosition(knight.Transform.Position + Transform.Position - before);
        }

        return false;
    }

    protected override void FrameStep()
    {
        if (!isLeaving && !IsDragging && CarriesKnight && MathF.Abs(Transform.Position.X - window.Position.X) <= reach)
        {
            isLeaving = true;
            StartRoutine(CoLeave());
        }
    }

    private static void SlideTo(Transform thing, float x, float share) =>
        thing.LocalPosition = thing.LocalPosition with { X = float.Lerp(thing.LocalPosition.X, x, share) };

    private IEnumerator CoLeave()
    {
        SetInputState(false);
        level.Announce("Default");
        PlaySound("Castors");
        yield return GameController.Instance.CoTimeAction(RollSeconds, share =>
        {
            SlideTo(Transform, window.LocalPosition.X, share);
            SlideTo(knight.Transform, window.LocalPosition.X, share);
            SlideTo(knight.levelContainer.Transform, endingHallX, share);
        });
        level.CompleteAfter("Escape");
    }
}
