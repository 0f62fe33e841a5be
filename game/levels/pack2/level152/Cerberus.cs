namespace Tamsel;

/// <summary>One head of the guard dog, with the clock that tells its bedtime.</summary>
public sealed class Cerberus
{
    public Level152TowerClock clock = null!;
    public SpriteRenderer sprite = null!;
    public Sprite spriteNormal = null!;
    public Sprite spriteSleep = null!;
    public SceneObject sleepEffect = null!;

    public bool IsSleeping
    {
        get;
        set
        {
            if (field != value)
            {
                field = sleepEffect.Active = value;
                sprite.Sprite = value ? spriteSleep : spriteNormal;
            }
        }
    }
}
