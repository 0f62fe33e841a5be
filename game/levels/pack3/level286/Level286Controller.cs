/*
 * Runs each change of picture as a coroutine that fades out, swaps two scene objects and fades in.
 * The map on the knight and the close button start the first two changes, and CompleteWorld,
 * called once the map halves are joined, starts the last.
 */
namespace Tamsel;

/// <summary>Changes between the sea, the knight's map of it, and the sea as it is once the map has been rearranged.</summary>
public sealed class Level286Controller : SceneComponent
{
    public TapAndAction mapOnKnight = null!;
    public TapAndAction closeButton = null!;
    public SceneObject world = null!;
    public SceneObject completeScene = null!;
    public SceneObject map = null!;
    public FadeCanvas fade = null!;

    private static Level level => GameController.Instance.level;

    public void OnPressMap() => StartRoutine(CoShowMap());

    public void OnPressCloseButton()
    {
        if (level.MayStepBack())
        {
            StartRoutine(CoShowWorld());
        }
    }

    public void CompleteWorld() => StartRoutine(CoCompleteWorld());

    protected override void StartStep() => (mapOnKnight.action, closeButton.action) = (OnPressMap, OnPressCloseButton);

    private IEnumerator CoShowMap()
    {
        SoundManager.Instance.PlaySE("OpenDoor");
        return CoChange(world, map, 0.5f);
    }

    private IEnumerator CoShowWorld()
    {
        SoundManager.Instance.PlaySE("Popup");
        return CoChange(map, world, 0.5f);
    }

    private IEnumerator CoCompleteWorld()
    {
        // CoChange would switch input off only after the wait, so it is done here to cover that
        // half second too.
        level.SetInputState(false);
        yield return 0.5f;
        yield return CoChange(map, completeScene, 1);
    }

    private IEnumerator CoChange(SceneObject from, SceneObject to, float fadeInTime)
    {
        level.SetInputState(false);
        // The swap happens between the fades, and input returns only once the new picture has
        // faded in.
        yield return fade.CoFadeOut(0.5f);
        (from.Active, to.Active) = (false, true);
        yield return fade.CoFadeIn(fadeInTime);
        level.SetInputState(true);
    }
}
