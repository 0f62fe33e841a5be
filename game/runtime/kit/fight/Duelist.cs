namespace Tamsel;

/// <summary>One of two who fight until one has no life left. Their clips are the rules: they tell when a blow lands, when somebody can be hit
/// and when a movement is over.</summary>
public abstract class Duelist : SceneComponent
{
    public int hp = 3;
    public int hpmax = 3;
    public UIUnitParam uiParam = null!;

    private ClipPlayer anim => field ??= Get<ClipPlayer>()!;

    public void PlayAnim(string name) => GameController.Instance.PlayAnimation(anim, name);

    public void PlaySound(string name) => SoundManager.Instance.PlaySE(name);

    protected override void StartStep() => uiParam.UpdateGauge(hp, hpmax);

    /// <summary>It is hit, and may lose lives by it. Tells whether that was the last one.</summary>
    protected bool Damage(int lives)
    {
        PlayAnim("Damaged");
        GameController.Instance.VibrationNope();
        hp = Math.Max(0, hp - lives);
        uiParam.UpdateGauge(hp, hpmax);
        return hp == 0;
    }

    /// <summary>It has lost.</summary>
    protected void GiveIn()
    {
        GameController.Instance.level.SetInputState(false);
        PlayAnim("Lose");
        SoundManager.Instance.StopBGM();
        uiParam.Object.Active = false;
    }
}
