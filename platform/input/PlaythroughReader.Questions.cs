/*
 * Turns the waiting and reacting lines of a play-through into moves. Words are taken from the
 * front of one shared queue, so the order of the reads is the grammar. Both kinds of line get
 * their conditions from ReadQuestion. The moves hold lambdas that run only when a ScriptedPlayer
 * plays them, so wrong wording throws a FormatException while reading, before anything is played.
 */
using System.Numerics;
using Platform.Scene;

namespace Platform.Input;

/// <content>The lines that wait and react.</content>
internal sealed partial class PlaythroughReader
{
    private static readonly Dictionary<string, (Vector2 Way, string Name)> Sides = new()
    {
        ["left"] = (-Vector2.UnitX, "left of"),
        ["right"] = (Vector2.UnitX, "right of"),
        ["above"] = (Vector2.UnitY, "above"),
        ["below"] = (-Vector2.UnitY, "below"),
    };

    private Move Wait()
    {
        if (IsNumberNext())
        {
            // The cast below drops any fraction of a frame.
            float seconds = ReadNumber();
            return seconds <= ScriptedPlayer.Patience
                ? Do(_ => [(int)(seconds * World.FramesPerSecond)])
                : throw new FormatException($"nobody waits longer than {ScriptedPlayer.Patience} s");
        }

        Question question = ReadQuestion();
        return Do(player => player.Wait(question.Watch(player))) with { Questions = [question] };
    }

    /// <summary>The rest of "tap A while ..., hold B while ... until ...".</summary>
    private Move ReadReactions(Move first)
    {
        // A rule without "while" keeps null as its question and adds none to the move's Questions.
        List<(Move Move, Question? While)> rules = [(first, Skip("while") ? ReadQuestion() : null)];
        while (Skip(","))
        {
            rules.Add((ReadPlainMove(), Skip("while") ? ReadQuestion() : null));
        }

        Question until = Skip("until") ? ReadQuestion() : throw new FormatException("for how long? End the line with 'until' and a question, or 'until won'");
        return Do(player => player.React(rules, until)) with
        {
            Spots = [.. rules.SelectMany(rule => rule.Move.Spots)],
            Questions = [.. rules.SelectMany(rule => rule.Move.Questions.Append(rule.While)).OfType<Question>(), until],
        };
    }

    private Question ReadQuestion()
    {
        // Outcomes are tried before spots, so a first word such as "won" is taken as an ending.
        foreach (Outcome end in Enum.GetValues<Outcome>())
        {
            if (Skip($"{end}".ToLowerInvariant()))
            {
                return Question.Ends(end);
            }
        }

        Spot spot = ReadSpot();
        string name = $"{spot}";
        // Dots inside braces belong to the name, so the search starts after the last brace, or at
        // 0 without one. "door.isOpen" gives 4: "door" and "isOpen". The index cuts the spot's
        // text, which must therefore begin with Thing.
        int dot = spot.Thing?.IndexOf('.', spot.Thing.LastIndexOf('}') + 1) ?? -1;
        if (dot > 0)
        {
            return Question.Has(name[..dot], FieldValue.Parse(name[(dot + 1)..]));
        }

        bool isSoon = Skip("soon");
        if (!words.TryDequeue(out string? what))
        {
            throw new FormatException($"what of {name}? Write '{name} shown', '{name} plays Attack', '{name} above Abel' or '{name}.isOpen'");
        }

        if (Sides.TryGetValue(what, out (Vector2 Way, string Name) side))
        {
            return Question.Lies(spot, side.Way, side.Name, ReadSpot(), Skip("by") ? ReadNumber() : ReadNumber(0), isSoon);
        }

        // The isSoon arm must stay first, or "soon shown" would pass and lose its "soon".
        return what switch
        {
            _ when isSoon => throw new FormatException($"'{what}' is not above, below, left or right"),
            "shown" => Question.Shown(name),
            "hidden" => Question.Hidden(name),
            "plays" => Question.Plays(name, ReadWord("a state")),
            _ => throw new FormatException($"'{what}' is not plays, shown, hidden, above, below, left or right"),
        };
    }
}
