namespace Tamsel;

/// <summary>A path: its points from left to right, and the speed towards each. The last speed holds for the rest.</summary>
public sealed class GhostMovePointSet
{
    public List<GhostGameMovePoint> movePoints = [];
    public List<float> moveSpeeds = [];
}
