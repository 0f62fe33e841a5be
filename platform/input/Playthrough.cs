using Platform.Scene;

namespace Platform.Input;

/// <summary>One way to play a scene, as its author wrote it down: what the player does, and what must come out.</summary>
/// <param name="Scene">The scene that is played.</param>
/// <param name="Place">The file and line where it begins.</param>
/// <param name="Expected">What must come out.</param>
/// <param name="Moves">What the player does.</param>
public sealed record Playthrough(string Scene, string Place, Outcome Expected, IReadOnlyList<Move> Moves)
{
    /// <summary>Opens the scene anew for a player who does what is written here.</summary>
    public ScriptedPlayer Start(World world) => Start(world, world.Content.Load(Scene));

    public ScriptedPlayer Start(World world, SceneObject scene)
    {
        if (Expected == Outcome.Star)
        {
            scene.GetAllBelow<IPlayable>(hiddenToo: true).ForEach(playable => playable.HideStar());
        }

        world.Add(scene);
        return new ScriptedPlayer(world, this);
    }
}
