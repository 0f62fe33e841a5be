/*
 * Adds the star and Lucifer's defence to an ordinary bow. While Patrick has the orb, UpdateDrag
 * places the marker and EndDrag shoots a star at it; without the orb the base class shoots an
 * arrow through Shoot. CoArrowUpdate runs beside either flight and may destroy the projectile, so
 * the routines check for null after each wait. Input is locked from the shot of a star until its
 * flight time is over.
 */
namespace Tamsel;

/// <summary>Patrick's bow. Lucifer shoots down whatever is aimed near his open eye. With the orb it shoots a star, which stays where the marker
/// shows. While the bow is drawn, a closed eye stays closed.</summary>
public sealed class Level329BowController : BowController
{
    public Level329Controller controller = null!;

    /// <summary>Shows where the star will stay.</summary>
    public SceneObject targetIcon = null!;

    /// <summary>The star in flight.</summary>
    public SceneObject arrowToTarget = null!;

    /// <summary>How far a star goes from a fully drawn bow.</summary>
    public float MaxDistance = 20;

    /// <summary>How near to Lucifer's eye no star can stay.</summary>
    public float starLuciferDetectLen = 10;

    private const float StarSpeed = 20;
    private const float WatchedAngle = 45;

    private bool CanShoot => pw * arrowPower >= minPower && !DisableShoot;

    private Vector3 Eye => controller.lucifer.eyePosition.Position;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        controller.DisableScroll(true);
        base.StartDrag(point, offset);
        controller.lucifer.IsPausingOpenEye = true;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if (base.UpdateDrag(point, offset))
        {
            return true;
        }

        if (controller.patrick.HasOrb)
        {
            // With a MaxDistance of 20, a pw of 0.5 puts the marker 10 units from the bow. The
            // place is set even while the marker is hidden, because ShootStar and CoShootStar read
            // it from there.
            targetIcon.Transform.Position = Transform.Position + (v.Direction() * MaxDistance * pw);
            targetIcon.Active = CanShoot && !IsLuciferDetect(targetIcon.Transform.Position);
        }

        return false;
    }

    public override void EndDrag()
    {
        if (controller.patrick.HasOrb)
        {
            ShootStar();
        }
        else
        {
            controller.lucifer.IsPausingOpenEye = false;
            base.EndDrag();
        }

        controller.DisableScroll(false);
    }

    public bool IsLuciferDetect(Vector3 pos) => Vector3.Distance(pos, Eye) <= starLuciferDetectLen;

    protected override void Shoot(Vector3 way)
    {
        level.PlaySEInList("ArrowShootNormal");
        StartRoutine(CoArrowUpdate(ShootArrow(way).Object));
    }

    private void ShootStar()
    {
        view.Active = false;
        if (CanShoot && !IsBrokenOff)
        {
            // A weak or broken off shot is dropped silently, while a marker too near the eye also
            // gets the "Denied" sound. Both put the archer back to "Default".
            if (!IsLuciferDetect(targetIcon.Transform.Position))
            {
                StartRoutine(CoShootStar());
                return;
            }

            PlaySound("Denied");
        }

        targetIcon.Active = false;
        PlayArcher("Default");
    }

    private IEnumerator CoShootStar()
    {
        level.SetInputState(false);
        PlayArcher("Shoot");
        Vector3 end = targetIcon.Transform.Position;
        // Replaces the way of the drag with the way to the marker. It must be set before
        // CoArrowUpdate starts, since AngleToEye reads it.
        v = end - startPoint;
        Vector3 start = Transform.Position + (v.Direction() * startDistance);
        SceneObject star = arrowToTarget.Clone();
        (star.Active, star.Transform.Position, star.Transform.LocalScale) = (true, start, new Vector3(arrowScale));
        star.Transform.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(v.Y, v.X)));
        StartRoutine(CoArrowUpdate(star));
        level.PlaySEInList("ArrowShoot");
        // The time follows from the distance: 8 units take 0.4 s and 15 take 0.75 s. A defence
        // strikes after 0.5 s, so it catches the second star on its way but not the first. The
        // wait runs its full time even if the star is gone.
        yield return GameController.Instance.CoTimeAction(Vector3.Distance(start, end) / StarSpeed, t =>
        {
            if (star != null)
            {
                star.Transform.Position = Vector3.Lerp(start, end, MathF.Min(t, 1));
            }
        });
        if (star != null)
        {
            controller.lineDrawer.ShowFinalStar(end);
            level.PlaySEInList("FinalStar");
            star.Destroy();
        }

        targetIcon.Active = false;
        // The orb is spent whether or not the star arrived.
        controller.patrick.RemoveOrb();
        controller.lucifer.IsPausingOpenEye = false;
        level.SetInputState(true);
    }

    /// <summary>Lucifer's defence against an arrow or a star.</summary>
    private IEnumerator CoArrowUpdate(SceneObject projectile)
    {
        FinalLucifer lucifer = controller.lucifer;
        // Decided once, at the shot: there is no meteor if the eye is hurt or closed, or if the
        // aim is more than 45 degrees away from it.
        if (lucifer.state is FinalLucifer.State.Damaged or FinalLucifer.State.CloseEye || AngleToEye() > WatchedAngle)
        {
            yield break;
        }

        lucifer.StartMeteoAttack(projectile.Transform, 0, 0.5f, 3);
        yield return 0.5f;
        // A star that has reached its end by now has destroyed itself, and then the meteor has
        // nothing left to break.
        if (projectile != null)
        {
            controller.patrick.ShowSweat(0.5f, 0.5f);
            GameController.Instance.ShowParticle(controller.deadArrowParticleTemplate, projectile.Transform.Position);
            level.PlaySEInList("ArrowVanish");
            projectile.Destroy();
        }
    }

    private float AngleToEye()
    {
        Vector3 toEye = (Eye - Transform.Position) with { Z = 0 };
        // Depth is left out, so only the angle on the screen's plane counts: an aim along X with
        // the eye straight above gives 90. Rounding can push the product just past 1, where Acos
        // gives NaN; NaN > WatchedAngle is false, so without the clamp such a shot would count as
        // watched whatever the limit.
        return float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot((v with { Z = 0 }).Direction(), toEye.Direction()), -1, 1)));
    }
}
