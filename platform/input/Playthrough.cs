using Platform.Resources;
using Platform.Scene;

namespace Platform.Input;

/// <summary>One way to play a scene, as its author wrote it down: what the player does, and what must come out.</summary>
/// <param name="Scene">The scene that is played.</param>
/// <param name="Place">The file and line where it begins.</param>
/// <param name="Expected">What must come out.</param>
/// <param name="Moves">What the player does.</param>
public sealed record Playthrough(string Scene, string Place, Outcome Expected, IReadOnlyList<Move> Moves)
{
    /// <summary>What the player has collected elsewhere, such as "coins 236 239". The game knows what that means.</summary>
    public List<string> Given { get; init; } = [];

    /// <summary>The only deal of chance for which the run holds, if there is one.</summary>
    public int? Seed { get; init; }

    /// <summary>The things that fidgeting leaves alone, because a tap on them is a move of the puzzle.</summary>
    public IReadOnlyList<string> Spared { get; init; } = [];

    public Manner Manner { get; init; }

    /// <summary>A run of a scene by what comes out of it, or by its number.</summary>
    /// <exception cref="FormatException">There is none, or it is written wrongly.</exception>
    public static Playthrough Find(Content content, string scene, string wanted)
    {
        Mistakes mistakes = new();
        List<Playthrough> runs = content.Playthroughs(scene, mistakes);
        Playthrough? run = int.TryParse(wanted, out int number)
            ? runs.ElementAtOrDefault(number - 1)
            : runs.Find(run => $"{run.Expected}".Equals(wanted, StringComparison.OrdinalIgnoreCase));
        return run is not null && mistakes.All.Count == 0
            ? run
            : throw new FormatException(string.Join('\n', mistakes.All.DefaultIfEmpty($"{scene}.play has no run {wanted}")));
    }

    /// <summary>A run that a program has written.</summary>
    /// <exception cref="FormatException">A move is written wrongly.</exception>
    public static Playthrough Parse(string scene, Outcome expected, IEnumerable<string> moves)
    {
        Mistakes mistakes = new();
        List<Playthrough> runs = new PlaythroughReader(scene, mistakes).Read(moves.Select(move => $"  {move}").Prepend($"{expected}".ToLowerInvariant()));
        return mistakes.All.Count == 0 ? runs[0] : throw new FormatException(string.Join('\n', mistakes.All));
    }

    /// <summary>Lets the player do what is written here in a world that is being played already.</summary>
    public ScriptedPlayer Continue(World world) => new(world, this);

    /// <summary>Opens the scene anew for a player who does what is written here.</summary>
    public ScriptedPlayer Start(World world) => Start(world, world.Content.Load(Scene));

    public ScriptedPlayer Start(World world, SceneObject scene)
    {
        if (Expected == Outcome.Star)
        {
            scene.GetAllBelow<IPlayable>(hiddenToo: true).ForEach(playable => playable.HideStar());
        }

        world.Random = Seed is { } seed ? new Chance(seed) : world.Random;
        world.Add(scene);
        return Continue(world);
    }
}
