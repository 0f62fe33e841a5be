/*
 * Plays the ending after Level174Heart has been dropped on its target. Complete starts one
 * coroutine that hides the heart under particles, exchanges the before and after scenery, brings
 * in the audience, lowers the paper, and shows the hug with the heart again before completing the
 * level. Input goes off at the start and stays off.
 */
using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>Charlotte says yes: the bower blooms, the court cheers, and the rent bill comes down on the King.</summary>
public sealed class Level174Controller : SceneComponent
{
    public Level174Heart heart = null!;
    public SceneObject before = null!;
    public SceneObject after = null!;
    public SceneObject particle = null!;
    public SceneObject audience = null!;
    public Sound shineSound = null!;
    public Sound cheerSound = null!;
    public SceneObject paper = null!;
    public SpriteRenderer sr = null!;
    public Sprite hugSprite = null!;
    public SceneObject kingHeadDefault = null!;
    public SceneObject kingHeadJoy = null!;

    private const float PaperLandingY = -2;
    private const int EndingMessage = 3015;

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        GameController game = GameController.Instance;
        game.level.SetInputState(false);
        game.level.Announce("Yes");
        SoundManager.Instance.StopBGM();
        // Set directly, because Hide would add its own sound to the shine.
        heart.Object.Active = false;
        particle.Active = true;
        game.SoundAndVibration(shineSound, Vibration.Mode.Peek);
        yield return 0.5f;

        before.Active = false;
        after.Active = true;
        yield return 1f;

        audience.Active = kingHeadJoy.Active = true;
        kingHeadDefault.Active = false;
        game.SoundAndVibration(cheerSound, Vibration.Mode.Nope);
        Vector3 start = paper.Transform.LocalPosition;
        // Only y changes: from a start of 6, the paper is at 2 when t is 0.5 and at -2 when t is
        // 1.
        yield return game.CoTimeAction(2, t => paper.Transform.LocalPosition = Vector3.Lerp(start, start with { Y = PaperLandingY }, t));

        sr.Sprite = hugSprite;
        // Brings back the heart hidden at the start, with its pop sound.
        heart.Show();
        game.level.CompleteSpecial(EndingMessage);
    }
}
