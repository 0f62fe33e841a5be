namespace Tamsel;

/// <summary>The dragon king in his bed on castors, who lands on the ground instead of tumbling away.</summary>
public sealed class Level291King : Level291Unit
{
    public SceneObject KingLyingDown = null!;
    public SceneObject effect = null!;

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
