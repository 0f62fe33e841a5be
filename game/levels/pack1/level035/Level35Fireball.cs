namespace Tamsel;

/// <summary>Flies straight to the left, until it lights the wood, meets a bat or is gone. The scene answers a miss with "BatHit" or "Missed".</summary>
public sealed class Level35Fireball : SceneComponent
{
    public Level35Wood wood = null!;
    public BoxCollider woodCol = null!;
    public List<Level35Bat> bats = [];

    /// <summary>Units a second.</summary>
    public float speed = 5;

    private const float OutScreenX = -12;
    private const float BatFailSeconds = 2;

    private BoxCollider col => field ??= Get<BoxCollider>()!;

    protected override void FrameStep()
    {
        GameController game = GameController.Instance;
        Transform.Position -= Vector3.UnitX * speed * World.FrameTime;
        if (!wood.IsBurning && col.Bounds.Overlaps(woodCol.Bounds))
        {
            wood.StartBurning();
            Object.Active = false;
        }
        else if (bats.Find(bat => col.Bounds.Overlaps(bat.col.Bounds)) is { } hit)
        {
            hit.Dead();
            game.VibrationNope();
            game.level.Announce("BatHit");
            game.DelayedAction(game.level.FailAndReloadLevel, BatFailSeconds);
            Object.Active = false;
        }
        else if (Transform.Position.X < OutScreenX)
        {
            game.level.Announce("Missed");
            game.level.FailAndReloadLevel();
            Object.Active = false;
        }
    }
}
