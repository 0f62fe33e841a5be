namespace Tamsel;

/// <summary>Grows twice in the sun and twice in the rain. In between it waits at the size it has reached.</summary>
public sealed class Level29Plant : SceneComponent
{
    /// <summary>The seed, the sprout, the plant after each step in the sun, and after the first in the rain.</summary>
    public List<Sprite> sprites = [];

    /// <summary>The seconds of each step in the sun, and the factor by which it grows in it.</summary>
    public List<float> sunSpotTimes = [2, 2];
    public List<float> sunSpotTargetScales = [1.2f, 1.3f];

    /// <summary>The same for the rain.</summary>
    public List<float> rainSpotTimes = [2.5f, 2.5f];
    public List<float> rainSpotTargetScale = [1.3f, 1.4f];

    /// <summary>The size at which each picture begins.</summary>
    public List<float> plantDefaultScales = [1, 1.1f, 1.2f, 1.2f, 1.4f];

    private SpriteRenderer sprite = null!;
    private Vector3 defaultScale;
    private bool isSunSpotting;
    private bool isRainning;
    private float time;
    private int sunStep;
    private int rainStep;
    private int spriteIndex;

    public void StartSunSpot() => isSunSpotting = true;

    public void StopSunSpot() => isSunSpotting = false;

    public void StartRainning() => isRainning = true;

    public void StopRainning() => isRainning = false;

    public void SetSprite(int index)
    {
        spriteIndex = index;
        sprite.Enabled = true;
        sprite.Sprite = sprites[index];
        Transform.LocalScale = defaultScale * plantDefaultScales[index];
    }

    protected override void CreateStep()
    {
        sprite = Get<SpriteRenderer>()!;
        defaultScale = Transform.LocalScale;
    }

    protected override void FrameStep()
    {
        Level level = GameController.Instance.level;
        if (isSunSpotting && level.Flag == Level29.CloudsGone && Grow(sunSpotTimes[sunStep], sunSpotTargetScales[sunStep]))
        {
            SetSprite(spriteIndex + 1);
            if (sunStep == 1)
            {
                level.SetFlag(Level29.GrownBySun);
            }

            sunStep = 1;
        }
        else if (isRainning && level.Flag == Level29.RainCloudFormed && Grow(rainSpotTimes[rainStep], rainSpotTargetScale[rainStep]))
        {
            if (rainStep == 1)
            {
                level.SetFlag(Level29.GrownByRain);
            }
            else
            {
                SetSprite(spriteIndex + 1);
            }

            rainStep = 1;
        }
    }

    /// <summary>Grows for one frame, and returns whether that has ended the step.</summary>
    private bool Grow(float seconds, float factor)
    {
        time += World.FrameTime;
        Transform.LocalScale = defaultScale * float.Lerp(1, factor, time / seconds) * plantDefaultScales[spriteIndex];
        if (time < seconds)
        {
            return false;
        }

        time = 0;
        return true;
    }
}
