using Quorvik.Module;

namespace Tamsel;

/// <summary>The King's heart is mended, and pigeons carry off his calls for help.</summary>
public sealed class Level208Controller : SceneComponent
{
    public SceneObject puzzle = null!;
    public FadeCanvas fade = null!;

    /// <summary>The closing picture, and in it the heart before and after it shines.</summary>
    public SceneObject world = null!;
    public SceneObject cut1 = null!;
    public SceneObject cut2 = null!;

    /// <summary>The pigeons that fly, and in the same order where to.</summary>
    public List<SceneObject> pigions = [];
    public List<Transform> pigionTargets = [];

    private const int EndingMessage = 3019;

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        GameController game = GameController.Instance;
        Level level = game.level;
        level.SetInputState(false);
        level.Announce("Solved");
        SoundManager.Instance.StopBGM();
        game.SoundAndVibration("Solved2", Vibration.Mode.Pop);
        yield return 1f;
        yield return fade.CoFadeOut(0.5f);

        puzzle.Active = false;
        world.Active = true;
        yield return fade.CoFadeIn(0.5f);
        level.PlaySEInList("Heart");
        yield return 2.5f;

        cut1.Active = false;
        cut2.Active = true;
        SoundManager.Instance.PlaySE("Shining");
        yield return 0.5f;

        level.Announce("TakeOff");
        level.PlaySEInList("Bird");
        level.PlaySEInList("BirdVoice");
        List<Vector3> perches = pigions.ConvertAll(pigeon => pigeon.Transform.Position);
        yield return game.CoTimeAction(1, t =>
        {
            for (int i = 0; i < pigions.Count; i++)
            {
                pigions[i].Transform.Position = Vector3.Lerp(perches[i], pigionTargets[i].Position, Math.Clamp(t, 0, 1));
            }
        });

        pigions.ForEach(pigeon => pigeon.Active = false);
        level.CompleteSpecial(EndingMessage);
    }
}
