/*
 * Plays the ending once Level156Princess calls Complete: input is locked, the hidden pictures
 * appear, the light fades in, and only then is the level completed.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The ending: Abel rises with his sword, and light falls into the crypt.</summary>
public sealed class Level156Controller : SceneComponent
{
    private const float FadeTime = 2;

    public SceneObject abelSword = null!;
    public SceneObject princessPray = null!;
    public SceneObject screenMask = null!;

    public void Complete()
    {
        GameController.Instance.level.SetInputState(false);
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Nope);
        StartRoutine(CoComplete());
    }

    private IEnumerator CoComplete()
    {
        Level level = GameController.Instance.level;
        abelSword.Active = princessPray.Active = screenMask.Active = true;
        level.Announce("Woken");
        List<SpriteRenderer> lights = screenMask.GetAllBelow<SpriteRenderer>();
        // The first renderer sets the final alpha for the whole mask, so there must be at least
        // one below it.
        float alpha = lights[0].Color.A;
        yield return GameController.Instance.CoTimeAction(FadeTime, t =>
        {
            foreach (SpriteRenderer light in lights)
            {
                // With a final alpha of 0.8, t = 0.5 gives 0.4; the cap at 1 keeps a late frame
                // from overshooting.
                light.Color = light.Color with { A = alpha * MathF.Min(t, 1) };
            }
        });
        level.Complete();
    }
}
