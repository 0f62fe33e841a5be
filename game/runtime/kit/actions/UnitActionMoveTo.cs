/*
 * Slides its own object in a straight line to targetPosition, in a routine that goes on after
 * Execute has returned.
 */
namespace Tamsel;

/// <summary>Moves the thing to a point of the world.</summary>
public sealed class UnitActionMoveTo : UnitAction
{
    public Vector3 targetPosition;
    public float time;

    public override void Execute(Unit unit, Unit? invoker)
    {
        base.Execute(unit, invoker);
        StartRoutine(CoMove());
    }

    private IEnumerator CoMove()
    {
        Vector3 start = Transform.Position;
        for (float t = World.FrameTime; t < time; t += World.FrameTime)
        {
            Transform.Position = Vector3.Lerp(start, targetPosition, t / time);
            yield return null;
        }

        // The loop ends short of the full share, so this lands exactly; with a time of 0 it is the
        // whole move.
        Transform.Position = targetPosition;
    }
}
