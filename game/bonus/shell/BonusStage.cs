using System.Globalization;
using System.Text.RegularExpressions;
using Platform.Input;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>A stage of a bonus game. Authors call it "Tactics12".</summary>
public sealed partial record BonusStage(BonusGame Game, int Number)
{
    /// <summary>The stages that a word means: "Tactics12", "Tactics1-10", or all of "Tactics". None if it names no game.</summary>
    /// <exception cref="FormatException">The game has no such stage.</exception>
    public static List<BonusStage> Named(string word)
    {
        Match match = Name().Match(word);
        if (!Enum.TryParse(match.Groups["game"].Value, out BonusGame game))
        {
            return [];
        }

        int? NumberAt(string group) => match.Groups[group] is { Success: true } digits ? int.Parse(digits.Value, CultureInfo.InvariantCulture) : null;
        int last = BonusGameMaxLevel(game);
        (int from, int to) = (NumberAt("from") ?? 1, NumberAt("to") ?? NumberAt("from") ?? last);
        return from >= 1 && from <= to && to <= last
            ? [.. Enumerable.Range(from, to - from + 1).Select(number => new BonusStage(game, number))]
            : throw new FormatException($"there is no {word}: {game} has the stages 1 to {last}");
    }

    /// <summary>Makes it the stage that the scene of the bonus games opens next.</summary>
    public void Select()
    {
        User.Instance.SetSelectedBonusGameLevel(Game, Number);
        User.Instance.SelectedBonusGame = Game;
    }

    /// <summary>A play-through of it, by a player who has just got that far.</summary>
    /// <param name="expected">What must come out.</param>
    /// <param name="moves">Lines as in a .play file.</param>
    public Playthrough Run(Outcome expected, params IEnumerable<string> moves) =>
        Playthrough.Parse($"{this}", expected, moves) with { Scene = BonusGameController.TemplateOf(Game), Given = [$"{this}"] };

    public override string ToString() => $"{Game}{Number}";

    [GeneratedRegex(@"^(?<game>[A-Za-z]+)((?<from>\d{1,4})(-(?<to>\d{1,4}))?)?$")]
    private static partial Regex Name();
}
