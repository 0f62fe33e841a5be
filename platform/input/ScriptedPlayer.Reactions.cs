namespace Platform.Input;

/// <content>How he waits for things and reacts to them.</content>
public sealed partial class ScriptedPlayer
{
    /// <summary>So many seconds he goes on reacting.</summary>
    private const int Endurance = 60;

    /// <summary>For what he sees coming, a sloppy hand is late by less than so many frames.</summary>
    private const int ForeseenDelay = 4;

    private bool isReacting;

    /// <summary>Why he is waiting at the moment.</summary>
    private string? awaited;

    /// <param name="obstacle">What is still in the way, or nothing.</param>
    internal IEnumerable<int> Wait(Func<string?> obstacle)
    {
        for (int frame = 0; (awaited = obstacle()) is not null; frame++)
        {
            yield return frame < Patience * Second ? 1 : throw new TimeoutException($"{awaited} for {Patience} s");
        }
    }

    /// <summary>Plays the first rule whose question holds, again and again, until the goal is reached. All questions are asked in every
    /// frame, so that they know how fast things move.</summary>
    internal IEnumerable<int> React(IReadOnlyList<(Move Move, Question? While)> rules, Question until)
    {
        Func<string?> goal = until.Watch(this);
        List<Func<string?>?> questions = [.. rules.Select(rule => rule.While?.Watch(this))];
        IEnumerator<int> answer = Enumerable.Empty<int>().GetEnumerator();
        (int due, bool isReached) = (-1, false);
        isReacting = true;
        for (int frame = 0; ; frame++)
        {
            isReached = isReached || (awaited = goal()) is null;
            due = isReached ? -1 : questions.ConvertAll(question => question?.Invoke()).IndexOf(null);
            if (!answer.MoveNext())
            {
                if (isReached)
                {
                    break;
                }

                if (due is >= 0 and var rule)
                {
                    answer = Answer(rules[rule].Move, rules[rule].While, () => due == rule).SelectMany(frames => Enumerable.Repeat(1, frames)).GetEnumerator();
                    answer.MoveNext();
                }
            }

            yield return frame < Endurance * Second ? 1 : throw new TimeoutException($"{awaited} for {Endurance} s");
        }

        isReacting = false;
    }

    /// <summary>Plays a rule once. A finger that it holds and a tilt last while it is due.</summary>
    private IEnumerable<int> Answer(Move move, Question? cause, Func<bool> isDue)
    {
        int Lateness() => Sloppiness is null || cause is null ? 0 : cause.IsSoon ? Sloppiness.Range(0, ForeseenDelay) : SloppyDelay;
        Finger[] before = [.. Fingers.Down];
        yield return Lateness();
        foreach (int frames in move.Play(this))
        {
            yield return frames;
        }

        Finger[] held = [.. Fingers.Down.Except(before)];
        if (held.Length > 0 || move.Verb == "tilt")
        {
            while (isDue())
            {
                yield return 1;
            }

            yield return Lateness();
            Fingers.Lift(held);
            if (move.Verb == "tilt")
            {
                (World.Device.Hand.Tilt, World.Device.Hand.Turn) = (0, 0);
            }
        }

        yield return 1;
    }
}
