namespace Tamsel;

/// <summary>Tells the strokes of a finger that shakes what it holds.</summary>
public sealed class Strokes
{
    private Vector3 lastPoint;
    private Vector3 currentVec;
    private Vector3 lastVec;

    public void Begin(Vector3 point) => (lastPoint, currentVec, lastVec) = (point, Vector3.Zero, Vector3.Zero);

    /// <summary>Follows the finger. Returns whether it has just ended a stroke of that length that went against the one before.</summary>
    public bool IsTurned(Vector3 point, float length)
    {
        currentVec += point - lastPoint;
        lastPoint = point;
        if (currentVec.Length() < length)
        {
            return false;
        }

        bool isTurned = Vector3.Dot(lastVec, currentVec) < 0;
        (lastVec, currentVec) = (currentVec, Vector3.Zero);
        return isTurned;
    }
}
