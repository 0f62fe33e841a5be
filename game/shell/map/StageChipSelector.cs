namespace Tamsel;

/// <summary>The ring around the stage at which the player is. It swells again and again, also while time stands still.</summary>
public sealed class StageChipSelector : SceneComponent
{
    public SceneObject ring = null!;
    public float targetScale = 1.2f;
    public int cycleFrame = 60;

    private int cnt;

    protected override void FrameStep()
    {
        cnt = cnt < cycleFrame ? cnt + 1 : 0;
        ring.Transform.LocalScale = new Vector3(float.Lerp(1, targetScale, (float)cnt / cycleFrame));
    }
}
