/*
 * Places the two walls on opposite sides at the start and runs the ending, where Complete locks
 * input at once and its routine swaps the screens before the level is closed.
 */
namespace Tamsel;

/// <summary>The walls and the ending of the dragons' gym.</summary>
public sealed class Level67Controller : SceneComponent
{
    private const int NewBelts = 85;

    public SceneObject completeCanvas = null!;
    public SceneObject calUI = null!;
    public SceneObject shiningEffect = null!;
    public SceneObject WallL = null!;
    public SceneObject WallR = null!;

    private static Level Level => GameController.Instance.level;

    /// <summary>
    /// The last dragon calls this after making his own object inactive, so the wait runs on this
    /// component.
    /// </summary>
    public void Complete()
    {
        SoundManager.Instance.PlaySE("LevelUp");
        Level.SetInputState(false);
        StartRoutine(CoComplete());
    }

    protected override void StartStep()
    {
        WallController.Place(WallL.Transform, -1);
        WallController.Place(WallR.Transform, 1);
    }

    private IEnumerator CoComplete()
    {
        yield return 1.5f;
        shiningEffect.Active = false;
        completeCanvas.Active = true;
        calUI.Active = false;
        Level.CompleteSpecial(NewBelts);
    }
}
