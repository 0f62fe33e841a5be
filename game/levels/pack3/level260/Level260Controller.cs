/*
 * Plays the ending that MiniDemon asks for and marks the blows on the way there. He calls ShowHit
 * for each blow, Complete after the last one, and Failed when his weapon gets too far. Either
 * ending switches input off and puts the princess into a final state before the rest of its scene
 * runs.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The two ends of Charlotte's dream: the nightmare gets her, or it cracks and she wakes.</summary>
public sealed class Level260Controller : SceneComponent
{
    public Level260Princess princess = null!;
    public FadeCanvas fade = null!;
    public SceneObject crack = null!;

    /// <summary>Asleep, startled and awake.</summary>
    public List<SceneObject> princessInRoom = [];
    public SceneObject dream = null!;
    public SceneObject room = null!;

    /// <summary>They count the blows: each turns one of them white.</summary>
    public List<ClipPlayer> sheep = [];

    private static Level Level => GameController.Instance.level;

    public void Failed() => StartRoutine(CoFailed());

    public void Complete() => StartRoutine(CoComplete());

    public void ShowHit(int step)
    {
        // The step is the zero-based index of the path on which he was hit, so sheep needs an
        // entry for each path.
        sheep[step].Play("Freed");
        Level.Announce("Hit");
    }

    private IEnumerator CoFailed()
    {
        Level.SetInputState(false);
        GameController.Instance.SoundAndVibration("Shock", Vibration.Mode.Nope);
        princess.SetDead();
        Level.Announce("Caught");
        yield return 1f;
        Level.PlaySEInList("Laugh");
        yield return 0.5f;
        Level.FailAndReloadLevel();
    }

    private IEnumerator CoComplete()
    {
        Level.SetInputState(false);
        // Also stops a swing in progress, which would otherwise set her state back to Idle.
        princess.Finish();
        SoundManager.Instance.StopBGM();
        Level.PlaySound("Monster1");
        Level.PlaySound("Sword4");
        crack.Active = true;
        Vector3 size = crack.Transform.LocalScale;
        // Only the width grows, from 0 to the size read above; Min keeps a late frame with t above
        // 1 from overshooting.
        yield return GameController.Instance.CoTimeAction(1, t => crack.Transform.LocalScale = size with { X = size.X * MathF.Min(t, 1) });
        yield return fade.CoFadeOut(1);

        (dream.Active, room.Active) = (false, true);
        yield return fade.CoFadeIn(0.5f);
        (princessInRoom[0].Active, princessInRoom[1].Active) = (false, true);
        Level.PlaySEInList("Surprise");
        yield return 1.5f;
        (princessInRoom[1].Active, princessInRoom[2].Active) = (false, true);
        Level.Complete();
    }
}
