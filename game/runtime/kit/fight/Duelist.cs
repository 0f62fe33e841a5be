namespace Tamsel;

/// <summary>One of two fighters in a duel. Calls in their clips say when a blow lands, when a fighter can be hit and when a move is over.</summary>
public abstract class Duelist : SceneComponent
{
    public int hp = 3;
    public int hpmax = 3;
    public UIUnitParam uiParam = null!;

    private ClipPlayer anim => field ??= Get<ClipPlayer>()!;

    public void PlayAnim(string name) => GameController.Instance.PlayAnimation(anim, name);

    public void PlaySound(string name) => SoundManager.Instance.PlaySE(name);

    protected override void StartStep() => uiParam.UpdateGauge(hp, hpmax);

    /// <summary>Plays "Damaged" and takes away so many lives. Returns whether none is left.</summary>
    protected bool Damage(int lives)
    {
        PlayAnim("Damaged");
        GameController.Instance.VibrationNope();
        hp = Math.Max(0, hp - lives);
        uiParam.UpdateGauge(hp, hpmax);
        return hp == 0;
    }

    /// <summary>Plays "Lose", locks the input, stops the music and hides the gauge.</summary>
    protected void GiveIn()
    {
        GameController.Instance.level.SetInputState(false);
        PlayAnim("Lose");
        SoundManager.Instance.StopBGM();
        uiParam.Object.Active = false;
    }
}
