namespace Tamsel;

/// <summary>A princess in a window. A false one dissolves in sunlight and recovers, half as fast, in the shade. The real
/// one claps for the sun instead.</summary>
public sealed class Level302Princess : SceneComponent
{
    public Level302Controller controller = null!;

    /// <summary>The pictures of her figure.</summary>
    public List<SpriteRenderer> sr = [];

    /// <summary>The paper doll that comes to light as she goes.</summary>
    public SpriteRenderer? paper;
    public float timeToDissolve = 3;
    public bool IsRealPrincess;

    private const float GoneFrom = 0.8f;

    private float currentPer;
    private bool isDissolving;

    public bool IsDissolved { get; private set; }

    /// <param name="time">Seconds of sunlight; negative ones let her recover.</param>
    public void Dissolve(float time)
    {
        if (IsDissolved)
        {
            return;
        }

        float before = currentPer;
        currentPer = Math.Clamp(currentPer + (time / timeToDissolve), 0, 1);
        if (IsRealPrincess)
        {
            if (before < GoneFrom && currentPer >= GoneFrom)
            {
                GameController.Instance.level.Announce("Genuine");
            }
        }
        else if (currentPer >= GoneFrom)
        {
            (IsDissolved, currentPer) = (true, 1);
            if (!controller.CheckComplete())
            {
                SoundManager.Instance.PlaySE("Solved");
            }
        }

        if (currentPer != before && !IsRealPrincess)
        {
            Show();
        }

        isDissolving = true;
    }

    protected override void StartStep() => Show();

    protected override void FrameStep()
    {
        if (isDissolving)
        {
            isDissolving = false;
        }
        else
        {
            Dissolve(-World.FrameTime);
        }
    }

    private void Show()
    {
        foreach (SpriteRenderer picture in sr)
        {
            picture["_MixOpacity"] = 1 - currentPer;
        }

        paper?["_MixOpacity"] = currentPer;
    }
}
