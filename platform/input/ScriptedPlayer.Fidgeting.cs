using System.Numerics;
using Platform.Scene;

namespace Platform.Input;

/// <content>How he tries to spoil a scene that he has just solved.</content>
public sealed partial class ScriptedPlayer
{
    private const int FidgetSeconds = 10;

    /// <summary>Whether he has made all his moves and begun to fidget. From then on any end will do.</summary>
    private bool hasFidgeted;

    /// <summary>Plays the run up to its last move that is no wait, and fidgets. If the scene is still open then, he makes its last moves
    /// again, as far as they can be made.</summary>
    private IEnumerable<int> PlayAndFidget(int repeats)
    {
        int count = run.Moves.Count - run.Moves.Reverse().TakeWhile(move => move.Verb == "wait").Count();
        IEnumerable<Move> again = run.Moves.Skip(Math.Max(0, count - repeats));
        return run.Moves.Take(count).SelectMany(Play).Concat(Fidget()).Append(Patience * Second).Concat(Release(null))
            .Concat(again.SelectMany(PlayIfPossible));
    }

    /// <summary>Taps each thing in turn, round after round. He is faster than any person, so that no short clip is over before its turn comes.</summary>
    private IEnumerable<int> Fidget()
    {
        hasFidgeted = true;
        SceneObject[] Spared() => [.. run.Spared.Select(Find).OfType<SceneObject>()];
        for (int end = World.FrameCount + (FidgetSeconds * Second); World.FrameCount < end;)
        {
            yield return 1;
            foreach ((_, Vector2 pixel) in Aim.Touchables(World, Spared()))
            {
                Finger finger = Fingers.Put(new Spot(null), pixel, isJoined: false);
                yield return 1;
                Fingers.Lift([finger]);
                yield return 1;
            }
        }
    }

    private IEnumerable<int> PlayIfPossible(Move move)
    {
        using IEnumerator<int> steps = Play(move).GetEnumerator();
        while (GoesOn())
        {
            yield return steps.Current;
        }

        bool GoesOn()
        {
            try
            {
                return steps.MoveNext();
            }
            catch (Exception error) when (error is TimeoutException or FormatException)
            {
                isReacting = false;
                return false;
            }
        }
    }
}
