/*
 * Plays the ending of the cliff level. Level233Kai sets IsRopeReady as he begins to tie the rope,
 * and Level233Pepe reads it when he is dropped at the rope before he calls Complete. CoComplete
 * then lets the climb run beside the fade and hands over to the level.
 */
namespace Tamsel;

/// <summary>The cliff: once the rope is tied, Pepe climbs it.</summary>
public sealed class Level233Controller : SceneComponent
{
    /// <summary>Pepe on the rope.</summary>
    public SceneObject pepeRope = null!;

    /// <summary>The units he climbs in a second.</summary>
    public float pepeClimbLength = 1;

    public FadeCanvas fade = null!;
    public SceneObject world = null!;
    public SceneObject completeImage = null!;
    public SceneObject pepe = null!;
    public CameraScrollController scrollController = null!;

    public bool IsRopeReady { get; set; }

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        level.PlaySound("Solved2");
        StartRoutine(CoPepeClimb());
        scrollController.ScrollTo(Vector3.Zero, 1, null);
        yield return 1f;
        yield return fade.CoFadeOut(1);
        (world.Active, completeImage.Active) = (false, true);
        yield return fade.CoFadeIn(1);
        level.CompleteAfter("Delivered");
    }

    private IEnumerator CoPepeClimb()
    {
        (pepe.Active, pepeRope.Active) = (false, true);
        // CoComplete ends this loop when it switches the world off after the fade-out, so the
        // climb needs no length of its own.
        while (world.Active)
        {
            pepeRope.Transform.Position += new Vector3(0, pepeClimbLength * World.FrameTime, 0);
            yield return null;
        }
    }
}
