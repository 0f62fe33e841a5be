namespace Tamsel;

/// <summary>Patrick has one star to shoot. It stays where the marker shows: the longer the pull, the farther away.</summary>
public sealed class Level177BowController : BowController
{
    public SceneObject targetIcon = null!;

    /// <summary>Units of flight for each unit of power.</summary>
    public float lineLengthRatio = 1.5f;
    public Level177Arrow arrow = null!;

    /// <summary>The star in his quiver.</summary>
    public SceneObject spareStar = null!;

    private bool CanShoot => pw * arrowPower >= minPower && !DisableShoot;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        targetIcon.Active = CanShoot;
        targetIcon.Transform.Position = (Transform.Position + (v.Direction() * pw * arrowPower * lineLengthRatio)) with { Z = 0 };
        return CanShoot && isOver;
    }

    public override void EndDrag()
    {
        targetIcon.Active = false;
        bool isSpared = CanShoot && IsRestricted();
        if (!CanShoot || isSpared)
        {
            SoundManager.Instance.PlaySE("Reset");
        }

        base.EndDrag();
        if (isSpared)
        {
            level.Announce("Spared");
        }
    }

    protected override void Shoot(Vector3 way)
    {
        SceneObject shot = arrow.Object.Clone(level.Object);
        shot.Transform.LocalScale = new Vector3(arrowScale);
        shot.Get<Level177Arrow>()!.Shoot(Transform.Position + (way * startDistance), targetIcon.Transform.Position);
        spareStar.Active = false;
        DisableShoot = true;
        PlayArcher("Shoot"); // switching the bow off has put him at rest
    }
}
