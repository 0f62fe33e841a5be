/*
 * Takes over the rock's speed when it strikes him, rises out of the screen by the controller's
 * Fall, and then has the controller check for the end of the level.
 */
namespace Tamsel;

/// <summary>Dalua on his cloud. Turning the world over does nothing to him, but the rock does.</summary>
public sealed class Level72Dalua : SceneComponent
{
    public Level72Controller controller = null!;
    public BoxCollider col = null!;
    public SceneObject shadow = null!;

    /// <summary>
    /// Stays true after the fall, so that the rock's own end does not lose the level.
    /// </summary>
    public bool IsFalling { get; private set; }

    public bool IsFallEnd { get; private set; }

    public void StartFall(float speed)
    {
        if (!IsFalling)
        {
            IsFalling = true;
            shadow.Active = false;
            SoundManager.Instance.PlaySE("Monster2");
            Get<ClipPlayer>()!.Play("Struck");
            StartRoutine(CoFalling(speed));
        }
    }

    private IEnumerator CoFalling(float speed)
    {
        foreach (float _ in controller.Fall(Transform, speed, spinGain: 0, height: 10))
        {
            yield return null;
        }

        (IsFallEnd, Object.Active) = (true, false);
        controller.CheckComplete();
    }
}
