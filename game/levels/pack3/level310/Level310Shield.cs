using Quorvik.Module;

namespace Tamsel;

/// <summary>The shield that Kai carries. It sends every arrow on in the same direction.</summary>
public sealed class Level310Shield : SceneComponent
{
    public Arrow arrowTemplate = null!;

    /// <summary>Where the reflected arrow starts, and its direction.</summary>
    public Transform arrowHitPos = null!;
    public Vector2 arrowV;

    /// <summary>Its flash.</summary>
    public SpriteRenderer effect = null!;

    protected override void TriggerEnterStep(Collider other)
    {
        if (other.Object.Tag != "Arrow" || other.Get<Arrow>() is null)
        {
            return;
        }

        Arrow arrow = arrowTemplate.Object.Clone().Get<Arrow>()!;
        (arrow.Transform.LocalScale, arrow.Transform.Position) = (new Vector3(0.4f), arrowHitPos.Position);
        arrow.Shoot(arrowV * 30);
        GameController.Instance.SoundAndVibration("SwordHit", Vibration.Mode.Pop);
        other.Object.Destroy();
        effect.Object.Active = true;
        GameController.Instance.TimeAction(0.5f, t => effect.Color = new Color(1, 1, 1, Math.Max(1 - t, 0)));
    }
}
