/*
 * Lets either half of the map be dragged and joins the two once their connect points are close
 * enough. UpdateDrag closes the gap, makes half 1 a child of half 0 and starts the ending on half
 * 0, whichever of them was dragged. The ending then shrinks the map, slides the seam to its final
 * place and completes the level.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>One half of the torn map. It snaps to the other when their torn edges meet.</summary>
public sealed class Level182Map : DragAndDropUnit
{
    private const float FinalZoom = 0.8f;
    private static readonly Vector3 FinalJoin = new(2, 0.5f, 0);

    /// <summary>Half 0 carries half 1 once they are joined.</summary>
    public int id;

    /// <summary>Whether it lies on the desk.</summary>
    public bool IsActive;
    public Transform myConnectPos = null!;
    public Level182Map other = null!;
    public float detectLen = 0.2f;
    public SceneObject connectingEffect = null!;
    public SceneObject container = null!;
    public SceneObject closeButton = null!;
    public SceneObject desk = null!;
    public PinchZoomObjectHandler pinchZoom = null!;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = AdjustPosition(point + offset + draggingOffset);
        Vector3 gap = other.myConnectPos.Position - myConnectPos.Position;
        // A half that has not been found yet cannot be joined, however near its connect point is.
        if (!other.IsActive || gap.Length() > detectLen)
        {
            return false;
        }

        // Each half covers half of the gap: at 0.2 apart both move 0.1 towards each other, and the
        // seam closes in the middle.
        Transform.Position += gap / 2;
        other.Transform.Position -= gap / 2;
        (connectingEffect.Transform.Position, connectingEffect.Active) = (myConnectPos.Position, true);
        GameController.Instance.SoundAndVibration("Switch2", Vibration.Mode.Peek);
        (Level182Map first, Level182Map second) = id == 0 ? (this, other) : (other, this);
        // From here on, moving half 0 moves both, which the ending relies on.
        second.Object.Parent = first.Object;
        first.Complete();
        return true;
    }

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        closeButton.Active = pinchZoom.IsActive = false;
        SoundManager.Instance.StopBGM();
        yield return 0.5f;
        SoundManager.Instance.PlaySE("Solved2");
        (Vector3 join, Vector3 zoom, Vector3 deskScale) = (myConnectPos.Position, container.Transform.LocalScale, desk.Transform.LocalScale);
        yield return GameController.Instance.CoTimeAction(0.5f, t =>
        {
            t = float.Min(t, 1);
            container.Transform.LocalScale = zoom * float.Lerp(1, FinalZoom, t);
            desk.Transform.LocalScale = Vector3.Lerp(deskScale, Vector3.One, t);
            // Must come after the scaling, which can shift the connect point. Adding the
            // difference between the wanted and the present position puts the seam back on its
            // path, ending at FinalJoin.
            Transform.Position += Vector3.Lerp(join, FinalJoin, t) - myConnectPos.Position;
        });
        level.CompleteAfter("Joined");
    }
}
