/*
 * While a half is dragged, UpdateDrag compares its joining point with that of the other half.
 * Within detectLen the two are drawn together, the other becomes a child of this one, and a
 * coroutine moves the pair to finalPos and reports to the controller.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>One half of the torn map. It joins the other one at what used to be their outer edges.</summary>
public sealed class Level286Map : DragAndDropUnit
{
    public Level286MapController controller = null!;
    public Level286Map other = null!;
    public Transform myConnectPos = null!;
    public float detectLen = 0.2f;
    public SceneObject edge = null!;

    /// <summary>Where it lies in the end, if it is the half that was moved last.</summary>
    public Vector3 finalPos;

    protected override bool IsRoaming => true;

    public void SetTorn() => (edge.Active, IsInactive) = (true, false);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        GameController.Instance.SortSprites(Object, controller.GetOrder());
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        Vector3 gap = other.myConnectPos.Position - myConnectPos.Position;
        if (gap.Length() > detectLen)
        {
            return false;
        }

        // Each half covers half the gap: points at x 1.0 and 1.2 meet at 1.1.
        Transform.Position += gap / 2;
        // Worked out before the change of parent and written after it, so the place holds whatever
        // that change does to the position.
        Vector3 otherPlace = other.Transform.Position - (gap / 2);
        other.Object.Parent = Object;
        other.Transform.Position = otherPlace;
        controller.connectingEffect.Transform.Position = myConnectPos.Position;
        controller.connectingEffect.Active = true;
        GameController.Instance.SoundAndVibration("Switch2", Vibration.Mode.Peek);
        Complete();
        return true;
    }

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        level.Announce("Joined");
        controller.closeButton.Active = false;
        yield return 0.5f;
        SoundManager.Instance.PlaySE("Solved2");
        // Moving this half carries the other along, its child since the join.
        yield return GameController.Instance.CoMove(Transform, finalPos, 1);
        controller.Complete();
    }
}
