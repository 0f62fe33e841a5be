using Quorvik.Module;

namespace Tamsel;

/// <summary>A snore. Each is there twice: the one that rests in the picture hands a drag over to the one that is carried.</summary>
public sealed class Level272SleepingZzz : DragAndDropUnit
{
    public bool IsDragOne;
    public Level272SleepingZzz theOther = null!;
    public BoxCollider targetCol = null!;
    public Level272Controller controller = null!;
    public bool IsCorrect;

    /// <summary>What the scene announces when the resting one is picked up.</summary>
    public string liftState = "";

    protected override bool IsRoaming => true;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if (IsDragOne)
        {
            base.UpdateDrag(point, Vector3.Zero);
            return false;
        }

        GameController.Instance.SoundAndVibration("Switch", Vibration.Mode.Pop);
        (theOther.Object.Active, Object.Active) = (true, false);
        level.ForceStartDrag(theOther);
        theOther.Transform.Position = point;
        level.Announce(liftState);
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (!IsDragOne)
        {
            return;
        }

        bool isOnTarget = !level.IsPausing && IsIntersects(targetCol);
        if (IsCorrect && isOnTarget)
        {
            controller.Complete();
        }
        else
        {
            PlaySound("Popup");
            theOther.Object.Active = true;
            level.Announce(isOnTarget ? "TooSmall" : IsCorrect && !level.IsPausing ? "Weighed" : "Default");
        }

        Object.Active = false;
    }
}
