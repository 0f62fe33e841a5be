/*
 * A Level248Switch calls Complete when its change leaves all switches on; the coroutine then
 * blocks input, opens the door and ends the level after one second.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The gate opens in the moment in which all switches are down.</summary>
public sealed class Level248Controller : SceneComponent
{
    public List<Level248Switch> switches = [];
    public SimpleAnimationController doorAnim = null!;

    /// <summary>
    /// Read afresh from the switches at each call; an empty list counts as complete.
    /// </summary>
    public bool IsComplete => switches.TrueForAll(plate => plate.IsOn);

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        doorAnim.PlayAnimSimple("Open", isHandleInputState: false);
        yield return 1f;
        level.CompleteAfter("Seconds");
    }
}
