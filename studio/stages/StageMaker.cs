using Platform.Input;
using Platform.Resources;
using Tamsel;

namespace Studio;

/// <summary>What the studio knows of one bonus game: how its stages are made, and how a stored solution is played with a finger. A class
/// that derives from it is found by itself.</summary>
internal abstract class StageMaker
{
    private static readonly StageMaker[] All = [.. typeof(StageMaker).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(StageMaker))).Select(type => (StageMaker)Activator.CreateInstance(type)!)];

    public abstract Common.BonusGame Game { get; }

    /// <summary>Where its stage files lie, from the root of the project.</summary>
    public abstract string Folder { get; }

    public static StageMaker Of(Common.BonusGame game) =>
        Array.Find(All, maker => maker.Game == game) ?? throw new FormatException($"the studio cannot make or play the stages of {game}");

    /// <summary>A run of a scene's .play file, or the stored solution of a stage such as "Tactics12".</summary>
    public static Playthrough FindRun(Content content, string name, string wanted) => BonusStage.Named(name) is not [{ } stage]
        ? Playthrough.Find(content, name, wanted)
        : wanted == "won" ? WinningRun(content, stage) : throw new FormatException($"{name} has only the run won");

    /// <summary>The stored solution, by a player who looks at the board for a second before he begins.</summary>
    public static Playthrough WinningRun(Content content, BonusStage stage) =>
        stage.Run(Outcome.Won, ["wait 1", .. Of(stage.Game).Moves(content, stage.Number)]);

    /// <summary>Makes a stage from its seed, the same every time, and measures it. Several are made at once.</summary>
    /// <exception cref="FormatException">It cannot be made; tells why.</exception>
    public abstract MadeStage Make(Content content, int stage);

    /// <summary>The solution in the stage's file, as lines of a play-through.</summary>
    public abstract IEnumerable<string> Moves(Content content, int stage);
}
