/*
 * Plays the hero's hop, his fall and the bird's departure as routines. The board waits for CoMove
 * or CoFall with input switched off, then goes on with the game, while the sweat and the bird run
 * in routines of their own that hold nothing up.
 */
namespace Tamsel;

/// <summary>The hero of a <see cref="MemoryMazeBoard"/>, and the bird that leaves him when he lands on the start tile.</summary>
public class MemoryMazePlayer : SceneComponent
{
    public NoiseDead dead = null!;
    public SceneObject shadow = null!;
    public SceneObject? sweat;

    /// <summary>The bird, with a <see cref="NoiseDead"/> on it.</summary>
    public SceneObject? kai;

    public SceneObject? kaiShadow;
    public Transform? kaiTargetPos;

    private static readonly Vector3 HopHeight = new(0, 0.5f, 0);

    private bool hasKaiLeft;

    private static GameController game => GameController.Instance;

    /// <summary>
    /// CoKaiAnim uses both without a null check, so a bird lacking either is reported here.
    /// </summary>
    protected override string? Mistake => kai is not null && (kaiTargetPos is null || kai.Get<NoiseDead>() is null)
        ? $"{Object}: the bird needs a kaiTargetPos and a NoiseDead" : null;

    public virtual void OnStartTile()
    {
        if (kai is not null && !hasKaiLeft)
        {
            // The hero can come back to the start tile by a loop, and the bird must not leave
            // twice.
            hasKaiLeft = true;
            StartRoutine(CoKaiAnim(kai));
        }
    }

    public IEnumerator CoMove(MemoryMazeTile tile)
    {
        shadow.Active = false;
        yield return game.CoTimeAction(0.2f, t => Sink(tile, t));
        shadow.Active = true;
        if (sweat is not null)
        {
            StartRoutine(CoShowSweat(sweat));
        }

        game.level.PlaySound("Landing2");
    }

    public IEnumerator CoFall(MemoryMazeTile tile)
    {
        shadow.Active = false;
        game.level.PlaySEInList("Falling");
        // Taken once before the shrinking, so each frame scales from the same size and he ends at
        // half of it.
        Vector3 scale = Transform.LocalScale;
        yield return game.CoTimeAction(0.5f, t =>
        {
            Sink(tile, t);
            Transform.LocalScale = Vector3.Lerp(scale, scale / 2, MathF.Min(t, 1));
        });
        dead.Dead(0.3f, 0, isSetInactive: false);
    }

    private static IEnumerator CoShowSweat(SceneObject drops)
    {
        drops.Active = true;
        yield return 0.5f;
        drops.Active = false;
    }

    /// <summary>
    /// Puts him straight above the new tile and lowers him: 0.5 up at t 0, 0.25 at t 0.5, on the
    /// tile from t 1. The cap keeps a t beyond 1 from taking him lower.
    /// </summary>
    private void Sink(MemoryMazeTile tile, float t) => Transform.Position = tile.Transform.Position + (HopHeight * (1 - MathF.Min(t, 1)));

    private IEnumerator CoKaiAnim(SceneObject bird)
    {
        kaiShadow?.Active = false;
        game.level.PlaySEInList("Bird");
        game.level.PlaySEInList("BirdVoice");
        Vector3 start = bird.Transform.Position;
        yield return game.CoTimeAction(1.5f, t => bird.Transform.Position = Vector3.Lerp(start, kaiTargetPos!.Position, MathF.Min(t, 1)));
        game.level.PlaySEInList("BirdVoice");
        bird.Get<NoiseDead>()!.Dead(0.5f, 0, isSetInactive: true);
    }
}
