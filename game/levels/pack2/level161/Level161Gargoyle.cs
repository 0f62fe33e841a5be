/*
 * Flies one gargoyle from start to target while its size blends along with its place. Init does
 * everything in one call: it wakes the object, turns it, lets it appear and starts the flight,
 * which lasts distance divided by speed.
 */
namespace Tamsel;

/// <summary>One of the swarm. It comes out of nothing, flies straight and dissolves shortly before it arrives.</summary>
public sealed class Level161Gargoyle : SceneComponent
{
    private const float positionZ = -1.1f;
    private const float vanishStartRatio = 0.9f;

    public NoiseDead noiseDead = null!;

    private bool isDead;

    public void Init(Vector3 startPos, Vector3 targetPos, float startScale, float targetScale, float speed)
    {
        Object.Active = true;
        Transform.LocalAngles = new Vector3(0, targetPos.X > startPos.X ? 0 : 180, 0);
        noiseDead.Appear(2, 0);
        StartRoutine(GameController.Instance.CoTimeAction(Vector3.Distance(startPos, targetPos) / speed, s =>
        {
            Transform.Position = Vector3.Lerp(startPos, targetPos, s) with { Z = positionZ };
            Transform.LocalScale = new Vector3(float.Lerp(startScale, targetScale, s));
            // On a way of 10 units the dissolving begins 1 unit before the end. Later frames pass
            // the same test, and isDead keeps them from starting it again.
            if (s >= vanishStartRatio && !isDead)
            {
                isDead = noiseDead.IsDestroy = true;
                noiseDead.Dead(1, 0, isSetInactive: false);
            }
        }));
    }
}
