/*
 * Flies one clone of a template from a start point towards a target. MeteoController.CreateMeteo
 * calls Init before it activates the clone, which sets course and lifetime. FrameStep then bends
 * the course until the time is up and the object destroys itself.
 */
namespace Tamsel;

/// <summary>One meteor of a <see cref="MeteoController"/>. It keeps its speed, drifts off its way, and is gone when its time is up.</summary>
public class Meteo2 : SceneComponent
{
    private const float MaxSidePush = 0.5f;
    private const float ExplosionShare = 0.3f;

    public TrailRenderer trail = null!;
    public SceneObject? explosionTemplate;

    /// <summary>It explodes only if it ends in this box.</summary>
    public BoxCollider targetRect = null!;

    private MeteoController controller = null!;
    private Vector3 v;
    private Vector3 myForce;
    private Vector3 fv;
    private float time;
    private float t;
    private float spd;
    private float scale;

    public void Init(Vector3 startPos, Vector3 targetPos, float time, float scale, MeteoController controller)
    {
        (this.controller, this.time, this.scale, t) = (controller, time, scale, 0);
        Transform.Position = startPos;
        v = (targetPos - startPos).Direction();
        // The time must be above 0. A way of 12 units in 3 seconds gives 4 units a second.
        spd = Vector3.Distance(startPos, targetPos) / time;
        trail.StartWidth = scale;
        myForce = new Vector3(Util.RandF(-MaxSidePush, MaxSidePush), 0, 0);
    }

    protected override void FrameStep()
    {
        fv += (myForce + controller.force) * World.FrameTime;
        t += World.FrameTime;
        // Only the direction of the sum counts, so the growing push turns the meteor without
        // speeding it up, and a bent flight can end beside its target.
        Transform.Position += (v + fv).Direction() * World.FrameTime * spd;
        if (t < time)
        {
            return;
        }

        if (explosionTemplate is not null && targetRect.Bounds.Contains(Transform.Position))
        {
            GameController.Instance.ShowParticle(explosionTemplate, Transform.Position).Transform.LocalScale = new Vector3(ExplosionShare * scale);
        }

        Object.Destroy();
    }
}
