/*
 * Hands finger moves to the dragging base only while the owl is quiet; otherwise a clear pull
 * starts a routine that puts the unit back after a pause.
 */
namespace Tamsel;

/// <summary>A thief who can move only while the guard sleeps.</summary>
public sealed class Tiptoe : MultiTouchDraggingUnit
{
    public NoisyOwl owl = null!;

    public override void TouchMove(int fingerId, Vector3 point)
    {
        if (owl.IsQuiet)
        {
            base.TouchMove(fingerId, point);
        }
        else if (Vector3.Distance(Transform.Position, point + draggingOffset) > 0.3f)
        {
            // Measured to where the drag would put him, so a nearly still finger is forgiven: 0.2
            // units away passes, 0.4 is caught.
            StartRoutine(CoCaught());
        }
    }

    public override void TouchUp(int fingerId, Vector3 point)
    {
        base.TouchUp(fingerId, point);
        Detect();
    }

    private IEnumerator CoCaught()
    {
        IsInactive = true;
        PlaySound("Surprise");
        PlayAnim("Surprise");
        owl.listener.PlayAnimSimple("Angry", isHandleInputState: false);
        yield return 1;
        PlaySound("Reset");
        BackToDefaultPosition();
        PlayAnim("Default");
        IsInactive = false;
    }
}
