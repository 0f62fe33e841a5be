using Platform.Sounds;

namespace Tamsel;

/// <summary>Hides a star. It answers to knocks once the cage is out of the way.</summary>
public sealed class Level12StarPot : Unit
{
    private const float FreeX = 1.5f;

    public Level12Cage cage = null!;
    public Sound sound = null!;
    public Star star = null!;

    /// <summary>How many knocks it takes.</summary>
    public int step = 3;

    /// <summary>What the first knock shakes off.</summary>
    public SceneObject effect = null!;

    private int currentStep;

    public override bool Detect()
    {
        if (!level.IsStarMode)
        {
            return false;
        }

        if (cage.Transform.LocalPosition.X >= FreeX)
        {
            Knock();
        }

        return true;
    }

    private void Knock()
    {
        currentStep++;
        sprite!.Color = new Color(1, 1, 1, MathF.Max(0, 1 - ((float)currentStep / step)));
        SoundManager.Instance.PlaySE(sound);
        effect.Active = false;
        if (currentStep >= step)
        {
            star.StartAction(0, null);
            cage.SetFixed();
        }
    }
}
