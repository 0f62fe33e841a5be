/*
 * Switches the target off, waits for the given time and switches it on again.
 */
using System.Collections;
using Platform.Scene;

namespace Tamsel;

/// <summary>Hides another object for a while.</summary>
public sealed class UnitActionTemporarilyHide : UnitAction
{
    public SceneObject target = null!;
    public float time;

    private bool isHiding;

    public override void Execute(Unit unit, Unit? invoker)
    {
        // A call during the wait is dropped; it does not make the wait longer.
        if (!isHiding)
        {
            StartRoutine(CoHide());
        }
    }

    private IEnumerator CoHide()
    {
        isHiding = true;
        target.Active = false;
        yield return time;
        target.Active = true;
        isHiding = false;
    }
}
