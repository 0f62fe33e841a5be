using Quorvik.Module;

namespace Tamsel;

/// <summary>The mother of the fire rats bars the way, and explodes at any attack. Only the snow from the stage map helps:
/// see <see cref="Level201MapSnow"/>.</summary>
public sealed class Level201Controller : Level
{
    public const int Playing = 0;
    public const int Exploding = 1;
    public const int Completing = 2;

    public SceneObject explosion = null!;
    public SceneObject flames = null!;
    public SceneObject startFlame = null!;
    public Level201FireRat fireRat = null!;
    public Level201Knight knight = null!;
    public NoiseDead archer = null!;
    public BowController bowController = null!;
    public SceneObject snow = null!;
    public Particles snowParticle = null!;
    public ShakeController shakeController = null!;
    public SceneObject behemoth = null!;
    public NoiseDead behemothDead = null!;

    /// <summary>The two heroes as they stand in the snow.</summary>
    public SceneObject knightComplete = null!;
    public SceneObject archerComplete = null!;
    public SceneObject knightSweat = null!;
    public SceneObject archerSweat = null!;

    public int State { get; set; }

    /// <summary>Does nothing once the end is decided: an arrow or a blow may still be on its way then.</summary>
    public void Explosion()
    {
        if (State == Playing)
        {
            State = Exploding;
            StartRoutine(CoExplosion());
        }
    }

    public void SetComplete()
    {
        State = Completing;
        StartRoutine(CoComplete());
    }

    private IEnumerator CoExplosion()
    {
        SetInputState(false);
        PlaySEInList("Fire2");
        fireRat.Dead();
        explosion.Active = true;
        yield return 0.1f;
        startFlame.Active = true;
        yield return 0.5f;
        PlaySEInList("Fire");
        flames.Active = true;
        knight.Dead();
        archer.Dead(2, 0, isSetInactive: false);
        yield return 1f;
        FailAndReloadLevel();
    }

    private IEnumerator CoComplete()
    {
        SoundManager.Instance.StopBGM();
        knight.Object.Active = archer.Object.Active = bowController.Object.Active = false;
        knightComplete.Active = archerComplete.Active = true;
        knightSweat.Active = archerSweat.Active = false;
        SetInputState(false);
        snow.Active = true;
        PlaySEInList("Magic");
        yield return 1.5f;
        fireRat.Freeze();
        PlaySound("Freezing");
        fireRat.noiseDead.Dead(3, 0, isSetInactive: false);
        yield return 3f;
        shakeController.StartShake(5, 0.1f);
        PlaySEInList("Quake");
        behemoth.Active = true;
        behemothDead.Appear(3, 0);
        snowParticle.Loop = false;
        yield return 3f;
        knightSweat.Active = archerSweat.Active = true;
        CompleteWithDarkSound();
    }
}
