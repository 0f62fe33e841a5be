/*
 * Points the camera at the hero and, once he has fallen past the gate, plays the ending. Complete
 * sets the flag that stops the hero's own steps, then CoComplete waits in turn for his exit, the
 * fade and the closing timeline before it reports the level as completed.
 */
namespace Tamsel;

/// <summary>The flight through Lucifer's tower: it begins as a run, and ends outside.</summary>
public sealed class Level333Controller : SceneComponent
{
    public Level333Chara chara = null!;
    public CameraScrollController scrollController = null!;
    public Level333RunButton runButton = null!;

    /// <summary>How far the hero gets before Lucifer attacks.</summary>
    public float LuciferAttackX = 16.5f;
    public SceneObject world = null!;

    /// <summary>The closing picture, with its <see cref="Timeline"/>.</summary>
    public SceneObject completeScene = null!;
    public FadeCanvas fade = null!;

    private const int Headline = 60206;

    public bool IsComplete { get; private set; }

    public void Complete()
    {
        IsComplete = true;
        // Released first, so that the camera does not follow when the hero is set back to the
        // gate.
        scrollController.RemoveTarget();
        StartRoutine(CoComplete());
    }

    protected override void StartStep() => scrollController.SetTarget(chara.Transform);

    private IEnumerator CoComplete()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        level.Announce("Outside");
        yield return chara.CoComplete();
        yield return fade.CoFadeOut(1);
        // The camera and the two scenes are switched between the fades, while the picture is
        // covered.
        level.ResetCamera();
        (world.Active, completeScene.Active) = (false, true);
        fade.FadeIn(1);
        yield return GameController.Instance.CoPlayDirector(completeScene.Get<Timeline>()!, null);
        level.CompleteDark(Headline);
    }
}
