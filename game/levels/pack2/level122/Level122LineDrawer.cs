/*
 * A drag draws a beam along snap points, and the ids of these points decide what it does.
 * StartDrag drops a beam that begins anywhere but at the source, UpdateDrag lengthens it from
 * point to point, and EndDrag judges it and clears the line. A beam of three points goes to Hit,
 * which shows the star or starts CoComplete; that ends in CoFree, which wins, or in CoLeap, which
 * reloads the level.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The beam from the mage's staff. It goes over one point to a second one, and only the guardian is the right end.</summary>
public sealed class Level122LineDrawer : LineDrawer
{
    private const int SourceId = 0;
    private const int GuardianId = 1;
    private const int StarId = 5;
    /// <summary>
    /// The source, one point in between and the end.
    /// </summary>
    private const int BeamPoints = 3;
    private const float LeapTime = 0.8f;

    public List<LineSnapPoint> snaps = [];

    /// <summary>The figures of the points with the ids 1, 2 and so on.</summary>
    public List<SceneObject> targets = [];

    /// <summary>The burst of light at the beam's end.</summary>
    public SceneObject particle = null!;
    public Sound sound = null!;
    public SceneObject deadParticle = null!;

    /// <summary>The worker as a captive, and free.</summary>
    public SceneObject labor = null!;
    public SceneObject laborSaved = null!;

    /// <summary>The guardian, and the place and size in which his attack ends.</summary>
    public SceneObject targetAnubis = null!;
    public Vector3 failedAnubisPos;
    public float failedAnubisScale = 1;

    /// <summary>The light on the staff, which a hit uses up.</summary>
    public SceneObject stickParticle = null!;
    public LineSnapPoint starSnapPoint = null!;
    public Level121Star level121Star = null!;

    public bool IsPoint => points.Count > 0;

    public override void Init(Level level)
    {
        base.Init(level);
        // The star's point joins only in star mode, so otherwise no beam can snap to it.
        snapPoints = level.IsStarMode ? [.. snaps, starSnapPoint] : [.. snaps];
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        // An empty list does not match, so a drag that caught no point gets no message. Clearing
        // both lists makes UpdateDrag return early and EndDrag stay silent.
        if (currentSnapPoints is [{ id: not SourceId }, ..])
        {
            points.Clear();
            currentSnapPoints.Clear();
            level.Announce("NoLight");
        }
    }

    /// <summary>
    /// Without the IsPoint test first, the look at the last snap point would throw on an empty
    /// list. A beam that meets the guardian as its second point stops there and cannot grow to the
    /// three that a hit needs.
    /// </summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        // his shield lets no light on
        if (!IsPoint || points.Count > maxLineCount || currentSnapPoints[^1].id == GuardianId)
        {
            return true;
        }

        if (CheckSnapToLine(points[^1], ref point))
        {
            points.Add(point);
        }

        DrawLine([.. currentSnapPoints.Select(snap => snap.Transform.Position), point]);
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (currentSnapPoints.Count == BeamPoints)
        {
            Hit(currentSnapPoints[^1]);
        }
        else if (currentSnapPoints.Count > 0)
        {
            PlaySound("Reset");
            // Here the beam has one or two points. Ending on id 1 gives "Parried", on 2 to 4
            // "Tickled", and on the source alone "TooShort".
            level.Announce(currentSnapPoints[^1].id switch
            {
                GuardianId => "Parried",
                > GuardianId and < StarId => "Tickled",
                _ => "TooShort",
            });
        }

        ClearLine();
    }

    private void Hit(LineSnapPoint end)
    {
        GameController.Instance.ShowParticle(particle, end.Transform.Position);
        SoundManager.Instance.PlaySE(sound);
        if (level.IsStarMode && end.id == StarId)
        {
            level121Star.ShowStar();
            IsInactive = true;
        }
        else if (end.id >= 1 && end.id <= targets.Count)
        {
            // Ids count from 1 but the list from 0, so id 3 takes targets[2].
            StartRoutine(CoComplete(targets[end.id - 1], end.id == GuardianId));
        }
        else
        {
            level.Announce("TooShort");
        }
    }

    private IEnumerator CoComplete(SceneObject target, bool isSuccess)
    {
        // This test comes before input is switched off, so a target without an animation leaves
        // the level playable.
        if (target.GetBelow<SimpleAnimationController>() is not { } anim)
        {
            yield break;
        }

        stickParticle.Active = false;
        // Neither ending switches input on again, as one completes the level and the other reloads
        // it.
        SetInputState(false);
        anim.PlayAnim("Dead", () => target.Active = false);
        GameController.Instance.ShowParticle(deadParticle, target.Transform.Position);
        yield return isSuccess ? CoFree() : CoLeap();
    }

    private IEnumerator CoFree()
    {
        yield return 2f;
        labor.Active = false;
        laborSaved.Active = true;
        level.CompleteAfter("Freed");
    }

    private IEnumerator CoLeap()
    {
        yield return 0.5f;
        targetAnubis.Get<SimpleAnimationController>()!.PlayAnimSimple("Attack", false);
        Transform guardian = targetAnubis.Transform;
        (Vector3 from, Vector3 size) = (guardian.Position, guardian.LocalScale);
        // Clamping t stops the guardian exactly at his final place and size, since Lerp would
        // carry on past them for a t above 1.
        yield return GameController.Instance.CoTimeAction(LeapTime, t =>
        {
            guardian.Position = Vector3.Lerp(from, failedAnubisPos, Math.Clamp(t, 0, 1));
            guardian.LocalScale = Vector3.Lerp(size, new Vector3(failedAnubisScale), Math.Clamp(t, 0, 1));
        });
        PlaySound("Shock");
        level.Announce("Caught");
        yield return 0.5f;
        level.FailAndReloadLevel();
    }
}
