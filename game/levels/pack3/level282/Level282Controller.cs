using Quorvik.Module;

namespace Tamsel;

/// <summary>The crows' cliff is blown up with air. An arrow that is pulled out of it lets the air out, and the crows come down.</summary>
public sealed class Level282Controller : SceneComponent
{
    public SimpleAnimationController cliffAnim = null!;
    public List<Crow> crows = [];
    public SimpleAnimationController patrickAnim = null!;

    public bool IsBroken { get; private set; }

    private static Level level => GameController.Instance.level;

    public void PullArrow() => StartRoutine(CoCliffBreak());

    /// <summary>Gives the input back after an interlude, unless the ending has begun meanwhile.</summary>
    public void EndInterlude() => level.SetInputState(!IsBroken);

    private IEnumerator CoCliffBreak()
    {
        IsBroken = true;
        level.SetInputState(false);
        level.PlaySEInList("Pull");
        GameController.Instance.VibrationPop();
        level.PlaySEInList("Quake");
        cliffAnim.PlayAnim("Break", null);
        yield return 2f;
        crows.ForEach(crow => crow.Dead(1));
        GameController.Instance.SoundAndVibration("SmallBomb", Vibration.Mode.Nope);
        yield return 0.2f;
        level.PlaySEInList("Crow");
        yield return 1f;
        patrickAnim.PlayAnim("Idle", null);
        level.Complete();
    }
}
