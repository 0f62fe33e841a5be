/*
 * Waits frame by frame until the serpent's death animation has ended, then plays the timeline and
 * completes the level. Level102MonkeyArrow starts this on landing, which may come before that
 * animation is over.
 */
namespace Tamsel;

/// <summary>Plays the ending once the serpent has fallen silent.</summary>
public sealed class Level102Controller : SceneComponent
{
    private const int Headline = 92;

    public Timeline director = null!;
    public Level102Uroboros uroboros = null!;

    public void PlayComplete() => StartRoutine(CoPlayComplete());

    private IEnumerator CoPlayComplete()
    {
        while (!uroboros.IsDeadAnimEnd)
        {
            yield return null;
        }

        yield return GameController.Instance.CoPlayDirector(director, null);
        GameController.Instance.level.CompleteSpecial(Headline);
    }
}
