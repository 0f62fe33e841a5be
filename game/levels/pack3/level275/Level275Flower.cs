/*
 * Moves the flower through its stages by checking each frame for the one thing that its present
 * stage needs. The sunspots tell it where light falls and the rain cloud how hard it rains.
 * SetLevel swaps the picture and, at the last sprite, ends the level through
 * Level275.CompleteLevel.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Grows by a second of sun, a second of moon and a second of rain, in that order.</summary>
public sealed class Level275Flower : SceneComponent
{
    public SpriteRenderer sr = null!;

    /// <summary>One picture for each stage. The last one wins.</summary>
    public List<Sprite> sprites = [];
    public BoxCollider col = null!;
    public Level275Sunspot sunSpot = null!;
    public Level275Sunspot moonSpot = null!;
    public Level275Cloud rainCloud = null!;

    private const float GrowTime = 1;
    private const float EnoughRain = 0.2f;

    private float time;
    private bool wasDry;

    /// <summary>Its stage, from 1.</summary>
    public int Level { get; private set; } = 1;

    public bool IsSunSpot => IsLitBy(sunSpot);

    public bool IsMoonSpot => IsLitBy(moonSpot);

    private static Level275 level => (Level275)GameController.Instance.level;

    /// <summary>
    /// Only the cloud's X counts: it is put at the flower's own height and depth, so a cloud high
    /// above still waters it.
    /// </summary>
    public bool IsRain(float v) => v <= rainCloud.RainValue && col.Bounds.Contains(Transform.Position with { X = rainCloud.Transform.Position.X });

    public void SetLevel(int stage)
    {
        (Level, sr.Sprite) = (stage, sprites[stage - 1]);
        level.Announce($"Stage{stage}");
        if (stage < sprites.Count)
        {
            GameController.Instance.SoundAndVibration("Solved", Vibration.Mode.Peek);
        }
        else
        {
            GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Pop);
            level.CompleteLevel();
        }
    }

    protected override void FrameStep()
    {
        bool isFed = Level switch { 1 => IsSunSpot, 2 => IsMoonSpot, 3 => IsRain(EnoughRain), _ => false };
        // Feeding must be unbroken, since one frame without it sets the time back to zero.
        time = isFed ? time + World.FrameTime : 0;
        if (time >= GrowTime)
        {
            SetLevel(Level + 1);
        }

        // With a threshold of 0 IsRain tests only the position, so this means a held cloud over
        // the flower that gives no rain.
        bool isDry = Level == 3 && rainCloud is { IsDragging: true, RainValue: 0 } && IsRain(0);
        if (isDry && !wasDry)
        {
            level.Announce("Dry");
        }

        wasDry = isDry;
    }

    private bool IsLitBy(Level275Sunspot spot) => spot.sr.Enabled && col.Bounds.Contains(spot.Transform.Position);
}
