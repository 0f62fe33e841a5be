namespace Tamsel;

/// <summary>The gauge of a fighter: his life, experience and level.</summary>
public sealed class UIUnitParam : SceneComponent
{
    private const float PopHeight = 50;

    /// <summary>The bars. They grow to the right from where they stand.</summary>
    public Transform hpGauge = null!;
    public Transform expGauge = null!;
    public Label textLv = null!;

    /// <summary>The notice that floats up when he gains a level.</summary>
    public CanvasGroup popLevelup = null!;

    private Vector3 popLevelupPos;

    /// <summary>Whether the experience bar or the level-up notice is still moving.</summary>
    public bool IsAnimPlaying { get; private set; }

    public void UpdateGauge(int val, int max) => hpGauge.LocalScale = new Vector3((float)val / max, 1, 1);

    public void UpdateExpGauge(int val, int max) => ShowExp((float)val / max);

    /// <param name="val">The experience that he has.</param>
    /// <param name="max">The experience that fills the bar.</param>
    /// <param name="timeToFull">The seconds that it would take to fill the whole bar.</param>
    public void UpdateExpGauge(int val, int max, float timeToFull) => StartRoutine(CoUpdateExpGauge(val, max, timeToFull));

    public void SetLevel(int level) => textLv.Text = $"Lv{level}";

    public void ShowLevelupPop() => StartRoutine(CoShowLevelupPop());

    protected override void CreateStep()
    {
        UpdateExpGauge(0, 10);
        popLevelupPos = popLevelup.Transform.LocalPosition;
    }

    private void ShowExp(float share) => expGauge.LocalScale = new Vector3(share, 1, 1);

    private IEnumerator CoUpdateExpGauge(int val, int max, float timeToFull)
    {
        IsAnimPlaying = true;
        (float from, float to) = (expGauge.LocalScale.X, (float)val / max);
        float duration = timeToFull * (to - from);
        for (float t = World.FrameTime; t < duration; t += World.FrameTime)
        {
            ShowExp(float.Lerp(from, to, t / duration));
            yield return null;
        }

        ShowExp(to);
        IsAnimPlaying = false;
    }

    private IEnumerator CoShowLevelupPop()
    {
        IsAnimPlaying = true;
        popLevelup.Transform.LocalPosition = popLevelupPos;
        popLevelup.Alpha = 1;
        yield return 0.5f;
        yield return Tween.Over(1, t =>
        {
            popLevelup.Transform.LocalPosition = popLevelupPos + new Vector3(0, PopHeight * t, 0);
            popLevelup.Alpha = 1 - t;
        });
        IsAnimPlaying = false;
    }
}
