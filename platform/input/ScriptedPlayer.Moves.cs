using System.Numerics;
using Platform.Scene;

namespace Platform.Input;

/// <content>What he can do with his hands. Each move tells after how many frames it goes on.</content>
public sealed partial class ScriptedPlayer
{
    /// <summary>A finger crosses the height of the screen in so many frames.</summary>
    private const float FramesAScreen = 128;
    private const int RestFrames = 4;
    private const int FramesANotch = 4;
    private const int MostSwipes = 40;

    /// <summary>By so many units a sloppy hand misses, and by so many frames it is late.</summary>
    private const float SloppyMiss = 0.1f;
    private const int SloppyDelay = Second / 5;

    private Fingers Fingers => field ??= run.Manner.IsMouse ? new MouseFingers(World.Device, run.Manner.PrefersCtrl) : new Fingers(World.Device);

    private Chance? Sloppiness => field ??= run.Manner.SloppySeed is { } seed ? new Chance(seed) : null;

    /// <summary>The frames by which he is late for a move. Reactions have their own delay.</summary>
    private int Delay => Sloppiness is null || isReacting ? 0 : SloppyDelay;

    /// <summary>Puts down a finger for each stroke, moves them and lifts them, or leaves them there. A mouse makes one stroke after the other.</summary>
    internal IEnumerable<int> Touch(Stroke[] strokes, bool isHeld)
    {
        Finger?[] fingers = Array.ConvertAll(strokes, stroke => isHeld && stroke.Way.Count > 0 ? FingerOn(stroke.Start) : null);
        IEnumerable<int[]> turns = Enumerable.Range(0, strokes.Length).Chunk(run.Manner.IsMouse ? 1 : strokes.Length);
        return WhenFree([.. strokes.Where((_, i) => fingers[i] is null).Select(stroke => stroke.Start)], Make());

        IEnumerable<int> Make()
        {
            foreach (int[] turn in turns)
            {
                List<IEnumerator<int>> ways = [];
                foreach (int i in turn)
                {
                    Spot start = strokes[i].Start;
                    bool isJoined = i < strokes.Length - 1 || (isHeld && IsJoinedLater(start));
                    fingers[i] ??= Fingers.Put(start, PixelOf(start) + Miss(), isJoined);
                    ways.Add(Follow(fingers[i]!, strokes[i].Way).GetEnumerator());
                }

                do
                {
                    yield return 1;
                }
                while (ways.FindAll(way => way.MoveNext()).Count > 0);
                yield return RestFrames;
            }

            Fingers.Lift(isHeld ? [] : fingers.OfType<Finger>());
        }
    }

    /// <summary>Two fingers around a spot. A mouse turns its wheel there by the nearest number of whole notches.</summary>
    internal IEnumerable<int> TouchOrTurnWheel(Stroke[] strokes, Spot middle, float notches, bool isTwist)
    {
        return run.Manner.IsMouse ? WhenFree([middle], Turn()) : Touch(strokes, isHeld: false);

        IEnumerable<int> Turn()
        {
            World.Device.Mouse.Move(PixelOf(middle) + Miss());
            for (int notch = 0; notch < MathF.Max(1, MathF.Round(MathF.Abs(notches))); notch++)
            {
                World.Device.Mouse.TurnWheel(MathF.Sign(notches), isTwist);
                yield return FramesANotch;
            }

            yield return FingerPair.FramesToLift;
        }
    }

    /// <summary>Lifts the finger that was put on a spot, or all.</summary>
    internal IEnumerable<int> Release(Spot? spot)
    {
        yield return Delay;
        Fingers.Lift(spot is null ? Fingers.Down : [FingerOn(spot) ?? throw new FormatException($"no finger was put on {spot}")]);
    }

    /// <summary>Swipes over the screen until the spot is near its middle, or as near as the view goes.</summary>
    internal IEnumerable<int> Look(Spot spot)
    {
        foreach (int frames in Wait(() => Aim.At(World, spot) is null ? $"{spot} is not there" : Aim.ObstacleToScene(World)))
        {
            yield return frames;
        }

        Vector2 reach = World.ScreenSize * 0.3f;
        Vector2 Off() => PixelOf(spot) - (World.ScreenSize / 2);
        for (int swipe = 0; swipe < MostSwipes && Vector2.Clamp(Off(), -reach, reach) != Off(); swipe++)
        {
            Vector2 before = Off();
            Vector2 way = Vector2.Clamp(-before, -2 * reach, 2 * reach) / Aim.PixelsPerUnit(World);
            Vector2 start = Aim.FreeStart(World, way);
            foreach (int frames in Touch([new Stroke(Spot.OfScreen(start), Spot.OfScreen(start + way))], isHeld: false))
            {
                yield return frames;
            }

            yield return Second / 5;
            if (Vector2.Distance(before, Off()) < 1)
            {
                break;
            }
        }

        if (!Aim.IsOnScreen(World, PixelOf(spot)))
        {
            throw new FormatException($"no swipe brings {spot} into view");
        }
    }

    internal IEnumerable<int> Mute()
    {
        yield return Delay;
        World.Device.IsMuted = true;
    }

    internal IEnumerable<int> PressBack()
    {
        yield return Delay;
        World.Device.ReleaseBack();
    }

    internal IEnumerable<int> Tilt(float tilt, float turn)
    {
        yield return Delay;
        (World.Device.Hand.Tilt, World.Device.Hand.Turn) = (run.Manner.IsMouse ? Math.Clamp(tilt, -Hand.KeyTilt, Hand.KeyTilt) : tilt, turn);
        yield return isReacting ? 1 : Second / 2;
    }

    internal IEnumerable<int> Shake(int times)
    {
        yield return Delay;
        World.Device.Hand.Shake(times);
        yield return Second / 10 * (times + 1);
    }

    /// <summary>Makes a move as soon as all its spots can be touched. A reaction does not wait: it is left out.</summary>
    private IEnumerable<int> WhenFree(Spot[] spots, IEnumerable<int> move)
    {
        string? Obstacle() => spots.Select(spot => Aim.ObstacleTo(World, spot)).FirstOrDefault(what => what is not null);
        return !isReacting ? Wait(Obstacle).Append(Delay).Concat(Wait(Obstacle)).Concat(move) : Obstacle() is null ? move : [];
    }

    /// <summary>Leads a finger along its way at an even pace. A thing that vanishes meanwhile is reached. What is told from where the
    /// finger was is a way over the screen, also when the view moves with it.</summary>
    private IEnumerable<int> Follow(Finger finger, IReadOnlyList<Spot> way)
    {
        Vector3 start = World.Camera.ScreenToWorld(finger.Pixel);
        Vector2?[] places = [.. way.Select(spot => spot.IsFromStart ? World.Camera.WorldToScreen(start + new Vector3(spot.Offset, 0)) : (Vector2?)null)];
        return way.SelectMany((spot, i) => Reach(() => places[i] ?? Aim.At(World, spot), Miss()));

        IEnumerable<int> Reach(Func<Vector2?> aim, Vector2 miss)
        {
            float step = World.ScreenSize.Y / FramesAScreen;
            for (bool isThere = false; !isThere;)
            {
                Vector2? aimed = aim();
                if (aimed is { } pixel && !Aim.IsOnScreen(World, pixel))
                {
                    throw new FormatException("the finger would leave the screen");
                }

                Vector2 goal = aimed + miss ?? finger.Pixel;
                Vector2 rest = goal - finger.Pixel;
                isThere = rest.Length() <= step;
                Fingers.Move(finger, isThere ? goal : finger.Pixel + (rest / rest.Length() * step));
                yield return 1;
            }
        }
    }

    private Vector2 PixelOf(Spot spot) => Aim.At(World, spot) ?? throw new FormatException($"{spot} is gone");

    /// <summary>By how many pixels he misses what he aims at.</summary>
    private Vector2 Miss() => Sloppiness is null
        ? Vector2.Zero
        : Vector2.Transform(new Vector2(SloppyMiss * Aim.PixelsPerUnit(World), 0), Matrix3x2.CreateRotation(Sloppiness.Range(0, MathF.Tau)));

    private Finger? FingerOn(Spot spot) => Fingers.Down.FirstOrDefault(finger => finger.Start == spot);

    /// <summary>Whether a later line puts down another finger before the one on this spot is lifted.</summary>
    private bool IsJoinedLater(Spot spot) => !isReacting && run.Moves.SkipWhile(move => move != Move).Skip(1)
        .TakeWhile(move => !move.IsRetry && (move.Verb != "release" || (move.Spots.Count > 0 && move.Spots[0] != spot)))
        .Any(move => move.Verb != "release" && move.Spots.Count > 0 && (move.Verb != "hold" || move.Spots[0] != spot));
}
