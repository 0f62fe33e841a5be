using Platform.Sounds;

namespace Tamsel;

/// <summary>A cloud that is there only at its own hour, or while it is held. White ones come at noon, the rain cloud at midnight.</summary>
public sealed class Level275Cloud : DragAndDropUnit
{
    public Level275Sky sky = null!;
    public SpriteRenderer sr = null!;
    public bool IsRainCloud;

    // Only the rain cloud has these. It sleeps until it rains.
    public Particles? rain;
    public AudioSource? audioSource;
    public Sprite? asleep;
    public Sprite? awake;
    public int maxParticle = 400;

    /// <summary>How many degrees before and after its hour a cloud is there.</summary>
    private const float Stay = 20;

    private bool isComplete;

    /// <summary>Whether it has been held since it came.</summary>
    private bool hasBeenHeld;

    /// <summary>How well it is seen, from 0 to 1.</summary>
    public float currentValue { get; private set; }

    /// <summary>How hard it rains, from 0 to 1.</summary>
    public float RainValue { get; private set; }

    public bool IsVisible => currentValue > 0;

    public void SetComplete()
    {
        isComplete = true;
        audioSource?.Volume = 0;
    }

    protected override void StartStep()
    {
        base.StartStep();
        if (audioSource is not null)
        {
            audioSource.Volume = 0;
            audioSource.Play();
        }
    }

    protected override void FrameStep()
    {
        if (isComplete)
        {
            return;
        }

        float fromNoon = MathF.Min(sky.CurrentAngle, 360 - sky.CurrentAngle);
        float fromHour = IsRainCloud ? 180 - fromNoon : fromNoon;
        sr["_MixOpacity"] = currentValue = IsDragging ? 1 : fromHour < Stay ? 1 - (fromHour / (2 * Stay)) : 0;
        IsInactive = !IsVisible;
        if (IsRainCloud)
        {
            Rain(IsVisible ? MathF.Max(0, (90 - fromNoon) / 90) : 0);
        }
    }

    private void Rain(float strength)
    {
        audioSource!.Volume = RainValue = strength;
        rain!.Max = (int)(strength * maxParticle);
        sr.Sprite = strength > 0 ? awake : asleep;
        if (hasBeenHeld && !IsVisible)
        {
            level.Announce("CloudGone");
        }

        hasBeenHeld = IsVisible && (hasBeenHeld || IsDragging);
    }
}
