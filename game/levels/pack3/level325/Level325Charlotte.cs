namespace Tamsel;

/// <summary>The frozen princess. She cools all the time, and thaws when she is warm enough.</summary>
public sealed class Level325Charlotte : SceneComponent
{
    private const float maxHeat = 20;
    private const float CoolingPerSecond = 10;

    /// <summary>Less than this in a frame does not get through the ice.</summary>
    private const float LeastHeat = 0.7f;

    public Level325Controller controller = null!;

    /// <summary>The glow that shows how warm she is.</summary>
    public SpriteRenderer lightSprite = null!;

    public float currentHeat { get; private set; }

    public void HeatUp(float val) => currentHeat += val >= LeastHeat ? val : 0;

    public void UpdateLightSprite() => lightSprite.Color = lightSprite.Color with { A = Math.Clamp(currentHeat / maxHeat, 0, 1) };

    protected override void StartStep() => UpdateLightSprite();

    protected override void FrameStep()
    {
        if (controller.IsComplete)
        {
            return;
        }

        float heat = currentHeat - (CoolingPerSecond * World.FrameTime);
        currentHeat = Math.Clamp(heat, 0, maxHeat);
        UpdateLightSprite();
        if (heat >= maxHeat)
        {
            controller.Complete();
        }
    }
}
