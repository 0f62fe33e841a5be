using System.Numerics;

namespace Platform.Input;

/// <summary>The fingers of a scripted player on a touch screen.</summary>
internal class Fingers(Device device)
{
    private readonly List<Finger> down = [];

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<Finger> Down => down;

    protected Device Device { get; } = device;

    /// <param name="spot">What the run has named.</param>
    /// <param name="pixel">Where it comes down.</param>
    /// <param name="isJoined">Whether another finger comes before this one is lifted.</param>
    public Finger Put(Spot spot, Vector2 pixel, bool isJoined)
    {
        Finger finger = new(Enumerable.Range(0, down.Count + 1).First(number => !down.Exists(other => other.Number == number)), spot) { Pixel = pixel };
        Press(finger, isJoined);
        down.Add(finger);
        return finger;
    }

    public virtual void Move(Finger finger, Vector2 pixel) => Device.Move(finger.Number, finger.Pixel = pixel);

    public void Lift(IEnumerable<Finger> fingers)
    {
        Finger[] lifted = [.. fingers];
        down.RemoveAll(lifted.Contains);
        Release(lifted);
    }

    protected virtual void Press(Finger finger, bool isJoined) => Device.Press(finger.Number, finger.Pixel);

    protected virtual void Release(Finger[] fingers) => Array.ForEach(fingers, finger => Device.Release(finger.Number, finger.Pixel));
}
