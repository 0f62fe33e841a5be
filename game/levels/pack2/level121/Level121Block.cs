namespace Tamsel;

/// <summary>The workers' huge block, which slides along the ramp. Let go in front of the sun, it ends their working day.</summary>
public sealed class Level121Block : SlidingUnit
{
    private const float RollTime = 0.7f;

    /// <summary>How far up the ramp it covers the sun, in units.</summary>
    public float coverDistance;
    public Level121Star sunStar = null!;

    private bool isStarBehind;

    private bool IsCovering => Transform.LocalPosition.X - defaultPos.X >= coverDistance;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        PlaySound("Push");
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        if (IsCovering && level.IsStarMode && sunStar.sun.Active)
        {
            isStarBehind = true;
            PlaySound("Shining");
            sunStar.ShowStar();
        }

        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (level.IsPausing)
        {
            return;
        }

        if (isStarBehind)
        {
            isStarBehind = false;
            StartRoutine(CoRollBack());
        }
        else if (IsCovering)
        {
            Transform.LocalPosition = defaultPos + (Vector3.UnitX * maxDistance);
            level.CompleteAfter("Shade");
        }
        else
        {
            level.Announce("StillSunny");
        }
    }

    /// <summary>Uncovers the star, so that the search for it does not end in a win.</summary>
    private IEnumerator CoRollBack()
    {
        SetInputState(false);
        PlaySound("Push");
        Vector3 from = Transform.LocalPosition;
        yield return GameController.Instance.CoTimeAction(RollTime, t => Transform.LocalPosition = Vector3.Lerp(from, defaultPos, MathF.Min(t * t, 1)));
        SetInputState(true);
    }
}
