/*
 * Ends the level once the listed enemies are all dead. A mollusk calls CheckComplete after an
 * arrow hit, which locks input and starts CoComplete to fade out, show the final picture and fade
 * in again.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Changes the scene to the bathing hut when the last mollusk has been hit.</summary>
public sealed class Level139Controller : SceneComponent
{
    public List<Level139Mollusk> enemies = [];
    public FadeCanvas fade = null!;
    public SceneObject completeImage = null!;

    private const int Headline = 3004;

    public void CheckComplete()
    {
        // TrueForAll is also true for an empty list.
        if (enemies.TrueForAll(enemy => enemy.IsDead))
        {
            GameController.Instance.level.SetInputState(false);
            StartRoutine(CoComplete());
        }
    }

    private IEnumerator CoComplete()
    {
        yield return 0.5f;
        SoundManager.Instance.PlaySE("Solved2");
        SoundManager.Instance.StopBGM();
        yield return fade.CoFadeOut(1);
        completeImage.Active = true;
        GameController.Instance.level.CompleteSpecial(Headline);
        fade.FadeIn(1);
    }
}
