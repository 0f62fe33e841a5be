/*
 * Plays the closing attack as one timed routine, which the controller waits for before it ends the
 * level. CoPlay sends a clone of the meteor template to each of two attack points and shows the
 * hits by its own clock, without asking the meteors whether they have arrived. After the second
 * hit the eye light goes out and finalLucifer moves to his last place.
 */
namespace Tamsel;

/// <summary>The last picture: two meteors out of Lucifer's eye, and then he comes himself.</summary>
public sealed class Level327CompleteFinal : SceneComponent
{
    public FinalLuciferMeteo meteoTemplate = null!;
    public Transform eyePosition = null!;
    public SceneObject eyeLight = null!;
    public SceneObject hitParticle = null!;
    public ShakeController shakeController = null!;
    public Transform finalLucifer = null!;
    public Transform luciferFinalPos = null!;
    public SimpleAnimationController anim = null!;

    /// <summary>What the two meteors fly to.</summary>
    public List<Transform> attackPoints = [];

    private const float FlightTime = 1;
    private const float Pause = 0.5f;

    private static Level level => GameController.Instance.level;

    public void StartMeteoAttack(Transform target, float mx, float time, float scale)
    {
        FinalLuciferMeteo meteo = meteoTemplate.Object.Clone().Get<FinalLuciferMeteo>()!;
        meteo.Object.Active = true;
        meteo.StartRoutine(meteo.CoUpdate(eyePosition.Position, target, mx, time, scale));
    }

    public IEnumerator CoPlay()
    {
        level.PlaySEInList("LuciferAttack");
        yield return null;
        anim.PlayAnim("Attack", anim.PlayDefault);
        yield return 0.1f;
        eyeLight.Active = true;
        StartMeteoAttack(attackPoints[0], -5, FlightTime, 3);
        yield return Pause;
        StartMeteoAttack(attackPoints[1], 8, FlightTime, 3);
        // The first meteor has already flown for Pause, so 0.5 s of its 1 s are left. Counted from
        // the start of the animation, they leave at 0.1 and 0.6 s and hit at 1.1 and 1.6 s.
        yield return FlightTime - Pause;
        Hit(attackPoints[0]);
        yield return Pause;
        Hit(attackPoints[1]);
        eyeLight.Active = false;
        yield return GameController.Instance.CoMove(finalLucifer, luciferFinalPos.Position, 4);
    }

    private void Hit(Transform point)
    {
        SceneObject hit = hitParticle.Clone();
        hit.Transform.Position = point.Position;
        hit.Active = true;
        shakeController.StartShake(1, 0.1f);
        level.PlaySEInList("Explosion");
    }
}
