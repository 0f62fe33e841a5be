namespace Tamsel;

/// <summary>Gordon's ice ball. It flies to the right and freezes the first bat that it meets.</summary>
public sealed class Level59Fireball : SceneComponent
{
    public List<Level59Bat> bats = [];

    /// <summary>In units a second.</summary>
    public float speed = 5;
    public Star star = null!;

    /// <summary>The glitter that marks the star's spot, and the spot itself.</summary>
    public SceneObject starEffect = null!;
    public BoxCollider starCol = null!;

    private BoxCollider col => field ??= Get<BoxCollider>()!;

    protected override void FrameStep()
    {
        Level level = GameController.Instance.level;
        Transform.Position += Vector3.UnitX * speed * World.FrameTime;
        if (Level59Bat.FirstAt(bats, col) is { } bat)
        {
            bat.Freeze();
            Object.Destroy();
        }
        else if (level.IsStarMode && starEffect.Active && col.Bounds.Overlaps(starCol.Bounds))
        {
            star.StartAction(0, null);
            starEffect.Active = false;
            Object.Destroy();
        }
        else if (!level.IsInScreen(col.Bounds))
        {
            Object.Destroy();
        }
    }
}
