/*
 * Runs the two routines that the units ask for: the startle of the others during one unit's scene,
 * and the ending. A unit asks IsAllUnitComplete before it calls StartComplete, which does not
 * check again.
 */
namespace Tamsel;

/// <summary>The farewell: everybody has a moment with Abel, and Charlotte has the last.</summary>
public sealed class Level151Controller : SceneComponent
{
    private const int Headline = 3010;

    public List<Level151Unit> units = [];
    public Timeline director = null!;
    public float finalCameraY = 2;

    /// <summary>
    /// The last unit is passed over because its IsComplete is never set: it starts the ending
    /// instead of a scene, and counting it would block that ending.
    /// </summary>
    public bool IsAllUnitComplete() => units.TrueForAll(unit => unit.IsLast || unit.IsComplete);

    public void SetAllCharaSurprise(Level151Unit except, float delay, float time) => StartRoutine(CoAllCharaSurprise(except, delay, time));

    public void StartComplete() => StartRoutine(CoComplete());

    private IEnumerator CoAllCharaSurprise(Level151Unit except, float delay, float time)
    {
        List<Level151Unit> others = units.FindAll(unit => unit != except);
        yield return delay;
        others.ForEach(unit => unit.Surprise());
        yield return time;
        others.ForEach(unit => unit.Reset());
    }

    private IEnumerator CoComplete()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        yield return GameController.Instance.CoPlayDirector(director, null);
        Transform camera = World.Camera.Transform;
        Vector3 start = camera.Position;
        // Not waited for, so CompleteSpecial is called without the camera having to arrive first.
        GameController.Instance.TimeAction(0.5f, t => camera.Position = Vector3.Lerp(start, start with { Y = finalCameraY }, MathF.Min(t, 1)));
        level.CompleteSpecial(Headline);
    }
}
