namespace Tamsel;

/// <summary>Shows the first swipe of the first stage, until the walker has made it.</summary>
public sealed class BonusOneStrokeMazeTutorialFinger : SceneComponent
{
    public SceneObject body = null!;
    public Cell targetPlayerPos;
    public BonusOneStrokeMaze bonusOneStrokeMaze = null!;

    public void Show(bool on) => body.Active = on;

    protected override void FrameStep()
    {
        BonusOneStrokeMaze maze = bonusOneStrokeMaze;
        Show(maze.IsActive && !maze.level.disableInput && (body.Active || !InputManager.Instance.IsTouching));
        Object.Active = maze.State.Walker.Pos != targetPlayerPos;
    }
}
