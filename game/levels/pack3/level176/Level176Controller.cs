/*
 * Plays the ending once Level176RotationPuzzle reports that it is complete. The coroutine first
 * shows the finished face in place of the puzzle, then uses a fade to change to the handshake, and
 * completes the level when the picture is back. Input is shut at the start and not reopened here.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The King has his face back, and shakes hands with Bocco.</summary>
public sealed class Level176Controller : SceneComponent
{
    public Level176RotationPuzzle puzzle = null!;
    public FadeCanvas fade = null!;
    public SceneObject puzzleKing = null!;
    public SceneObject kingPuzzleFinished = null!;
    public SceneObject king = null!;
    public SceneObject bocco = null!;

    /// <summary>Where <see cref="world"/> stands for the handshake.</summary>
    public Vector3 completePosition;
    public SceneObject world = null!;
    public SceneObject kingBoccoSmile = null!;
    public SceneObject kingBocco = null!;
    public SceneObject kingBoccoFinal = null!;

    private const int EndingMessage = 3013;

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        level.Announce("Solved");
        SoundManager.Instance.StopBGM();
        // The puzzle and its king go in the same step in which the finished face appears, so there
        // is no gap between them.
        puzzle.Object.Active = puzzleKing.Active = false;
        kingPuzzleFinished.Active = kingBoccoSmile.Active = true;
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Pop);
        // Leaves the finished face in view for a while before the fade begins.
        yield return 1.5f;
        yield return fade.CoFadeOut(1);

        // From here to the move of world, all changes happen between the fade-out and the fade-in,
        // so the jump to completePosition is not seen.
        kingPuzzleFinished.Active = kingBocco.Active = false;
        king.Active = bocco.Active = kingBoccoFinal.Active = true;
        world.Transform.LocalPosition = completePosition;
        yield return fade.CoFadeIn(1);
        level.CompleteSpecial(EndingMessage);
    }
}
