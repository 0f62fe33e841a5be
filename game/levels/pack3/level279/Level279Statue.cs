using Quorvik.Module;

namespace Tamsel;

/// <summary>Tests its balance when the first wing is fixed: it opens the door, or falls to that wing's side.</summary>
public sealed class Level279Statue : SceneComponent
{
    public List<Level279StatueWing> wings = [];

    /// <summary>Has the states "FallL" and "FallR".</summary>
    public SimpleAnimationController anim = null!;
    public SimpleAnimationController doorAnim = null!;
    public List<SceneObject> sweats = [];

    private bool isChecking;

    public bool IsComplete => wings.TrueForAll(wing => wing.IsSetToBody);

    public void CheckComplete(bool isR)
    {
        if (!isChecking)
        {
            isChecking = true;
            GameController.Instance.SoundAndVibration("Switch3", Vibration.Mode.Nope);
            StartRoutine(CoCheckComplete(isR));
        }
    }

    /// <summary>Lets go of both wings: one that is held in its place is fixed, any other goes home.</summary>
    public void ReleaseWings() => wings.ForEach(wing => wing.EndDrag());

    private IEnumerator CoCheckComplete(bool isR)
    {
        Level279 level = (Level279)GameController.Instance.level;
        level.SetInputState(false);
        ReleaseWings();
        level.SetCameraDefault(1);
        SoundManager.Instance.StopBGM();
        if (IsComplete)
        {
            SoundManager.Instance.PlaySE("Solved2");
            GameController.Instance.SoundAndVibration("CloseDoor", Vibration.Mode.Nope);
            doorAnim.PlayAnim("Open", null);
            yield return 1f;
            level.EndAfter("Solved", level.CompleteWithUIVictory);
            yield break;
        }

        sweats.ForEach(sweat => sweat.Active = true);
        level.PlaySEInList("Lean");
        anim.PlayAnim(isR ? "FallR" : "FallL", null);
        level.Announce("Toppled");
        yield return 1f;
        level.PlaySEInList("Fall");
        yield return 1f;
        level.FailAndReloadLevel();
    }
}
