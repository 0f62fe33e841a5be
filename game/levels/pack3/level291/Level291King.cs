namespace Tamsel;

/// <summary>The dragon king in his bed on castors, who lands on the ground instead of tumbling away.</summary>
public sealed class Level291King : Level291Unit
{
    public SceneObject KingLyingDown = null!;
    public SceneObject effect = null!;

    /// <summary>His castors squeak as long as he rolls.</summary>
    protected override void FrameStep()
    {
        float before = Transform.LocalPosition.X;
        base.FrameStep();
        if (!IsFalling && Transform.LocalPosition.X != before)
        {
            SoundManager.Instance.KeepSEPlaying("Castors");
        }
    }

    protected override void StartFalling()
    {
        IsFalling = IsFallEnd = true;
        (KingLyingDown.Active, effect.Active, Object.Active) = (true, true, false);
        level.PlaySEInList("Ground");
        GameController.Instance.VibrationNope();
        controller.StartCheckComplete();
    }

    protected override void UpdateFalling()
    {
    }
}
