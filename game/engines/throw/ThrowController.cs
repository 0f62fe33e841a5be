using Quorvik.Module;

namespace Tamsel;

/// <summary>Simon about to throw Abel like an arrow. It sits on a hidden <c>use="Throw"</c>, whose place is where Abel is held. A level shows it
/// with <see cref="Raise"/>, says in <see cref="Aim"/> what the pull points at, and lets an <see cref="AbelArrow"/> fly in <see cref="Throw"/>.
/// What can be aimed at has a collider in the layer "UnitB".</summary>
public abstract class ThrowController : BowController
{
    protected const string TargetLayer = "UnitB";

    /// <summary>The two heroes in their pose, and the one of them who points the way.</summary>
    public SceneObject simonThrowing = null!;
    public Transform held = null!;

    public SceneObject shootParticleTemplate = null!;
    public TouchScrollController? touchScrollController;

    /// <summary>The length of the aim for each unit of power.</summary>
    public float lineLengthRatio = 1.5f;

    protected ThrowController() => (interaction, FixedOrder, IsInactive) = (Interaction.Drag, true, true);

    /// <summary>Where Abel is held, and so where the aim begins.</summary>
    protected Vector3 origin => Transform.Position with { Z = 0 };

    private bool IsAimValid => pw * arrowPower >= minPower && !DisableShoot && IsAngleOk();

    public bool IsAngleOk() => !IsRestricted();

    /// <summary>Ends the throw mode.</summary>
    public virtual void Reset() => (view.Active, Object.Active, IsInactive) = (false, false, true);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        touchScrollController?.DisableScroll(true);
        base.StartDrag(point, offset);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        if (IsAimValid)
        {
            Turn(v.X < 0, float.RadiansToDegrees(MathF.Atan2(v.Y, MathF.Abs(v.X))));
            Aim(new Vector2(v.X, v.Y).Direction(), pw * arrowPower * lineLengthRatio);
        }
        else
        {
            HideAim();
        }

        return isOver;
    }

    /// <summary>Throws, or puts Abel down again if the pull is too weak or refused, which the level can answer with its state "Dropped". If it is
    /// broken off, Simon still holds him.</summary>
    public override void EndDrag()
    {
        touchScrollController?.DisableScroll(false);
        view.Active = false;
        if (IsBrokenOff)
        {
            HideAim();
        }
        else if (IsAimValid)
        {
            IsInactive = true;
            PlayArcher("Shoot");
            GameController.Instance.SoundAndVibration("Swing2", Vibration.Mode.Nope);
            GameController.Instance.ShowParticle(shootParticleTemplate, StartTowards(Throw()));
        }
        else
        {
            HideAim();
            PlaySound("Cancel");
            Cancel();
            level.Announce("Dropped");
        }
    }

    protected static void Draw(LineRenderer line, Vector3 start, Vector3 to)
    {
        line.Enabled = true;
        line.SetPoints(start with { Z = 0 }, to with { Z = 0 });
    }

    /// <summary>Starts the throw mode with Simon's feet at that place.</summary>
    protected void Raise(Vector3 feet, bool isLeft)
    {
        Transform.Position = feet - simonThrowing.Transform.LocalPosition;
        (Object.Active, pullHint!.Active, IsInactive) = (true, true, false);
        Turn(isLeft, 0);
        PlayArcher("ShootIdle");
        GameController.Instance.SoundAndVibration("Switch3", Vibration.Mode.Nope);
    }

    protected Vector3 StartTowards(Vector3 point) => origin + (((point with { Z = 0 }) - origin).Direction() * startDistance);

    /// <summary>Finds and shows what a throw in that direction would meet.</summary>
    protected abstract void Aim(Vector2 direction, float length);

    protected abstract void HideAim();

    /// <summary>Hides the aim, lets Abel fly along it and returns the first point that he flies to.</summary>
    protected abstract Vector3 Throw();

    /// <summary>Brings both heroes back without a throw.</summary>
    protected abstract void Cancel();

    private void Turn(bool isLeft, float degrees)
    {
        simonThrowing.Transform.LocalAngles = new Vector3(0, isLeft ? 180 : 0, 0);
        held.LocalAngles = new Vector3(0, 0, degrees);
    }
}
