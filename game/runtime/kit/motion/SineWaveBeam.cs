namespace Tamsel;

/// <summary>Flies from where it is to a target, swinging to both sides of the straight line. Its parent must be neither moved, turned nor
/// scaled.</summary>
public class SineWaveBeam : SceneComponent
{
    public Transform targetPos = null!;

    /// <summary>Units a second along the straight line.</summary>
    public float speed = 1;

    /// <summary>How far it swings to each side.</summary>
    public float sineScale = 1;

    /// <summary>The half waves of one trip. With a whole number it ends on the target.</summary>
    public float sineRepeat = 10;

    private Vector3 target;

    public virtual void StartMove()
    {
        Object.Active = true;
        target = targetPos.Position;
        StartRoutine(CoUpdate());
    }

    /// <summary>Ends the trip before it has arrived.</summary>
    public virtual void Vanish()
    {
        StopAllRoutines();
        Object.Active = false;
    }

    protected virtual IEnumerator CoUpdate()
    {
        Vector3 start = Transform.LocalPosition;
        Vector3 way = target - start;
        Vector3 side = new(-way.Y, way.X, 0);
        side = side.Length() > 0.00001f ? Vector3.Normalize(side) : Vector3.Zero;
        yield return GameController.Instance.CoTimeAction(way.Length() / speed, t =>
            Transform.LocalPosition = start + (way * MathF.Min(t, 1)) + (side * MathF.Sin(t * MathF.PI * sineRepeat) * sineScale));
        OnReachTarget();
    }

    protected virtual void OnReachTarget() => Object.Active = false;
}
