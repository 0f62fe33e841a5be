using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>A cloud that charges while it is held still high up, and strikes straight down when it is let go. Uncharged, it plays "Drizzle".
/// The level announces "Struck" with the name of what was hit.</summary>
public sealed class Level163Cloud : DragAndDropUnit
{
    /// <summary>The height from which it can charge.</summary>
    public float detectY = 5.5f;

    /// <summary>Shown while it is charged.</summary>
    public SceneObject lightning = null!;

    public SpriteRenderer whiteSprite = null!;

    /// <summary>The alpha of <see cref="whiteSprite"/> over the share of the charge.</summary>
    public Curve whiteAlphaCurve = null!;

    public float lightningTime = 1;
    public Sound energySound = null!;
    public Sound thunderSound = null!;

    /// <summary>A bolt that reaches one unit upwards; it is stretched to the cloud.</summary>
    public SceneObject thunderParticleTemplate = null!;

    public SceneObject thunderAttackParticleTemplate = null!;
    public Level163Princess princess = null!;
    public TouchScrollController touchScrollController = null!;

    /// <summary>Shown to who still looks for the star when the cloud has gone, since nothing else can open the bud.</summary>
    public SceneObject spentSign = null!;

    private const float moveDetectLen = 0.3f;
    private const int numEnemies = 2;
    private const float BoltLength = 30;

    private readonly HashSet<SceneObject> deadEnemies = [];
    private bool isLightning;
    private Vector3 lastPoint;
    private float pressTime;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        Restart(point);
        touchScrollController.DisableScroll(true);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = AdjustPosition(point + offset + draggingOffset);
        if (isLightning)
        {
            return false;
        }

        // the distance is measured and not added up, so a hand may tremble
        float moveLen = Vector3.Distance(point, lastPoint);
        if (Transform.LocalPosition.Y < detectY || moveLen >= moveDetectLen)
        {
            Restart(point);
            return false;
        }

        pressTime += World.FrameTime;
        whiteSprite.Color = new Color(1, 1, 1, whiteAlphaCurve.At(pressTime / lightningTime));
        if (pressTime >= lightningTime)
        {
            lightning.Active = isLightning = true;
            GameController.Instance.SoundAndVibration(energySound, Vibration.Mode.Peek);
        }

        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        touchScrollController.DisableScroll(false);
        if (isLightning && !level.IsPausing)
        {
            DoThunder();
        }
        else if (!level.IsPausing)
        {
            PlayAnim(Transform.LocalPosition.Y < detectY ? "Drizzle" : "Fizzle");
        }

        ResetLightning();
    }

    private void Restart(Vector3 point)
    {
        ResetLightning();
        (lastPoint, pressTime) = (point, 0);
    }

    private void ResetLightning()
    {
        whiteSprite.Color = new Color(1, 1, 1, 0);
        lightning.Active = isLightning = false;
    }

    private void DoThunder()
    {
        if (World.Ray(Transform.Position, -Vector2.UnitY, BoltLength, "Floor") is not { } hit)
        {
            return;
        }

        GameController game = GameController.Instance;
        SceneObject struck = hit.Collider.Object;
        if (struck.Tag == "Enemy")
        {
            deadEnemies.Add(struck);
            game.ShowParticle(thunderAttackParticleTemplate, hit.Collider.Bounds.Center);
            struck.Get<PatrolCharacter>()?.IsPausing = true;
            struck.GetBelow<SimpleAnimationController>()!.PlayAnimSimple("Dead", isHandleInputState: false);
            struck.Get<NoiseDead>()!.Dead(1, 0, isSetInactive: true);
        }
        else if (level.IsStarMode && struck.Get<Level163Stem>() is { } stem)
        {
            game.ShowParticle(thunderAttackParticleTemplate, hit.Point);
            stem.Break();
        }

        game.ShowParticle(thunderParticleTemplate, hit.Point).Transform.LocalScale = new Vector3(1, hit.Distance, 1);
        SoundManager.Instance.PlaySE(thunderSound);
        level.Announce($"Struck{struck.Name}");
        if (deadEnemies.Count >= numEnemies)
        {
            Finish();
        }
    }

    private void Finish()
    {
        IsInactive = true;
        spentSign.Active = level.IsStarMode;
        PlayAnim("Spent");
        Get<NoiseDead>()!.Dead(1, 0, isSetInactive: true);
        PlaySound("Solved2");
        princess.SetGargoyleDead();
    }
}
