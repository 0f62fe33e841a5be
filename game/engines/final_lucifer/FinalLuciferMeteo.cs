namespace Tamsel;

/// <summary>A meteor that follows its target on a bent way and vanishes there. The scene holds a hidden template; each flight runs on a copy.</summary>
public sealed class FinalLuciferMeteo : SceneComponent
{
    public TrailRenderer trail = null!;

    /// <param name="startPos">Where it comes from, in the world.</param>
    /// <param name="target">What it flies to, wherever that moves. If the target is destroyed, the meteor stops where it is.</param>
    /// <param name="mx">How far its way bends to the left of the straight one; a negative number bends it to the right.</param>
    /// <param name="time">The seconds of its flight.</param>
    /// <param name="scale">The width of its trail.</param>
    public IEnumerator CoUpdate(Vector3 startPos, Transform target, float mx, float time, float scale)
    {
        (trail.StartWidth, trail.EndWidth) = (scale, scale);
        yield return GameController.Instance.CoTimeAction(time, t =>
        {
            if (target != null)
            {
                Transform.Position = PlaceOnWay(startPos, target.ToWorld(Vector3.Zero), mx, t); // where a clip shows it
            }
        });
        Object.Destroy();
    }

    /// <summary>Where a meteor is when it has flown that share of its bent way.</summary>
    internal static Vector3 PlaceOnWay(Vector3 start, Vector3 end, float mx, float t)
    {
        Vector3 way = (end - start).Direction();
        Vector3 left = new Vector3(-way.Y, way.X, 0).Direction();
        return Vector3.Lerp(start, end, MathF.Min(t, 1)) + (left * MathF.Sin(MathF.PI * t) * mx);
    }
}
