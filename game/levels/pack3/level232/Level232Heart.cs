/*
 * Carries one kiss from StartMove to one of three ends. Kai's catch calls Vanish; on arrival,
 * OnReachTarget either fades the heart and sends Pepe home, if he is dodging, or charms him and
 * fails the level. Pepe and Kai both read IsActive: while it is true, Pepe takes taps instead of
 * drags and Kai can catch the heart.
 */
namespace Tamsel;

/// <summary>The kiss that the spider woman blows at Pepe. It charms him unless he dodges it or Kai catches it.</summary>
public sealed class Level232Heart : SineWaveBeam
{
    public Level232Pepe pepe = null!;
    public SceneObject charmEffect = null!;
    public CircleCollider col = null!;
    public NoiseDead dead = null!;

    /// <summary>Its trail.</summary>
    public SceneObject particle = null!;

    private Vector3 defaultPos;

    public bool IsActive { get; private set; }

    private static Level level => GameController.Instance.level;

    public override void StartMove()
    {
        dead.ResetAll();
        particle.Active = true;
        base.StartMove();
        IsActive = true;
    }

    public override void Vanish()
    {
        IsActive = false;
        base.Vanish();
    }

    public void ShowCharm(Vector3 pos)
    {
        (charmEffect.Transform.Position, charmEffect.Active) = (pos, true);
        level.PlaySEInList("Charmed");
    }

    protected override void CreateStep() => defaultPos = Transform.Position;

    protected override void OnReachTarget()
    {
        // IsActive stays true until GoBack, so Pepe still cannot be dragged while the heart fades.
        if (pepe.IsAvoiding)
        {
            StartRoutine(CoVanish());
            return;
        }

        level.SetInputState(false);
        pepe.SetCharmed();
        // Must come before GoBack, which moves the heart away from the place of the charm.
        ShowCharm(Transform.Position);
        GoBack();
        GameController.Instance.DelayedAction(level.FailAndReloadLevel, 1);
    }

    private IEnumerator CoVanish()
    {
        dead.Dead(0.5f, 0, isSetInactive: false);
        particle.Active = false;
        level.PlaySEInList("Vanish");
        yield return 0.5f;
        pepe.Reset();
        level.PlaySound("Reset");
        // Cleared so that the next kiss has to be tapped away again.
        pepe.IsAvoiding = false;
        level.Announce("Dodged");
        GoBack();
    }

    private void GoBack() => (IsActive, Transform.Position, Object.Active) = (false, defaultPos, false);
}
