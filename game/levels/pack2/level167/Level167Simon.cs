namespace Tamsel;

/// <summary>Simon, whom only the crown wakes; with the wing he floats and sleeps on. Awake, he throws Abel.</summary>
public sealed class Level167Simon : Level167Hero
{
    public Transform CenterDown = null!;

    /// <summary>What floats while he sleeps, and when he is awake.</summary>
    public Transform SimonDown = null!;
    public Transform SimonUp = null!;

    /// <summary>What he has in mind, until Abel has the key.</summary>
    public SceneObject plan = null!;

    /// <summary>The height to which he rises, and how much he bobs there.</summary>
    public float flowY = 3.5f;
    public float flowRange = 1;
    public Level167Abel abel = null!;

    /// <summary>The light of a lit Abel while he is held.</summary>
    public SceneObject abelArrowSunlight = null!;
    public Level167BowController bowController = null!;

    public override void GetCrown()
    {
        StopAllRoutines();
        base.GetCrown();
        level.Announce("SimonWakes");
    }

    public override void GetWing()
    {
        if (IsWakeUp)
        {
            col!.Offset *= new Vector2(1, 2);
            col.Size *= new Vector2(1, 2);
        }

        StartRoutine(CoFlow(IsWakeUp ? SimonUp : SimonDown));
    }

    /// <summary>Starts the throw at that place, if both are awake.</summary>
    public void StartShoot(Vector3 pos)
    {
        if (!IsWakeUp || !abel.IsWakeUp)
        {
            (IsWakeUp ? this : (Unit)abel).BackToDefaultPosition();
            level.Announce(IsWakeUp ? "AbelSleepsOn" : "SimonSleepsOn");
            return;
        }

        Transform.Position = pos;
        (IsInactive, abel.Object.Active, BodyUp.Active) = (true, false, false);
        bowController.StartShoot();
        abelArrowSunlight.Active = abel.IsLighten;
    }

    public void ResetShoot()
    {
        (IsInactive, abel.Object.Active, BodyUp.Active) = (false, true, true);
        bowController.Reset();
        abel.BackToDefaultPosition();
        BackToDefaultPosition();
    }

    protected override void OnDrop()
    {
        if (!abel.HasKey && IsIntersects(abel.col!))
        {
            StartShoot(Transform.Position);
        }
        else
        {
            PlaySound("Landing2");
        }
    }

    protected override void FrameStep() => SetCenter((IsWakeUp ? CenterWakeup : CenterDown).Position);

    private IEnumerator CoFlow(Transform image)
    {
        Vector3 start = image.LocalPosition;
        yield return GameController.Instance.CoTimeAction(1.5f, t => image.LocalPosition = start with { Y = float.Lerp(start.Y, flowY, t) });
        yield return GameController.Instance.CoBoundAction(4, t => image.LocalPosition = start with { Y = flowY + (flowRange * t) });
    }
}
