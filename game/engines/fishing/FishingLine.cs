namespace Tamsel;

/// <summary>The taut line from the tip of the rod to whatever hangs on it.</summary>
public sealed class FishingLine : SceneComponent
{
    public Transform root = null!;
    public Transform tip = null!;

    /// <summary>A picture that hangs one unit down from its pivot.</summary>
    public Transform lineSprite = null!;

    public void UpdateLine()
    {
        Vector3 way = tip.Position - root.Position;
        lineSprite.Position = root.Position;
        lineSprite.LocalScale = new Vector3(1, way.Length(), 1);
        lineSprite.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.X, -way.Y)));
    }

    protected override void LateFrameStep() => UpdateLine();
}
