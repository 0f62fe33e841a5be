using System.Numerics;
using Platform.Motion;
using Platform.Resources;
using Platform.Scene;

namespace Platform.Input;

/// <summary>What a player waits for or reacts to.</summary>
public sealed class Question
{
    /// <summary>So many frames ahead is "soon".</summary>
    private const int Foresight = 20;

    private Question(Func<ScriptedPlayer, Func<string?>> watch, params Spot[] spots) => (Watch, Spots) = (watch, spots);

    /// <summary>What it is about.</summary>
    public IReadOnlyList<Spot> Spots { get; }

    /// <summary>Asks it of its thing, if it is about a state or a field.</summary>
    /// <exception cref="FormatException">The thing has no such state or field.</exception>
    public Func<SceneObject, string?>? Ask { get; private init; }

    /// <summary>Whether it is about what is still to come.</summary>
    internal bool IsSoon { get; private init; }

    /// <summary>Begins to watch. Asked once a frame, the result tells why the answer is no, or nothing.</summary>
    internal Func<ScriptedPlayer, Func<string?>> Watch { get; }

    internal static Question Shown(string name) => About(name, _ => null);

    internal static Question Hidden(string name) => new(player => () => player.Find(name) is null ? null : $"{name} is still there", new Spot(name));

    internal static Question Ends(Outcome end) =>
        new(player => () => player.World.Find<IPlayable>()?.Outcome == end ? null : $"it is not {end}".ToLowerInvariant());

    /// <summary>Whether the thing, or a figure in it, plays a state.</summary>
    internal static Question Plays(string name, string state) => About(name, thing =>
    {
        List<ClipPlayer> players = thing.GetAllBelow<ClipPlayer>(hiddenToo: true);
        ClipPlayer player = players.Find(player => player.Has(state)) ?? throw new FormatException($"{thing} has no state {state}"
            + Mistakes.Propose(state, players.SelectMany(player => player.Clips).Select(clip => clip.Name)));
        return player.Playing == state ? null : $"{name} plays {player.Playing ?? "nothing"}";
    });

    internal static Question Has(string name, FieldValue wanted) => About(name, thing =>
        wanted.IsOn(thing) ? null : $"{name}.{wanted.Name} is {wanted.ReadFrom(thing)}");

    /// <summary>Whether one thing lies to a side of another by more than so many units: now, or soon if both keep their speed.</summary>
    internal static Question Lies(Spot thing, Vector2 side, string sideName, Spot other, float units, bool isSoon)
    {
        return new Question(player => Compare(player.World), thing, other) { IsSoon = isSoon };

        Func<string?> Compare(World world)
        {
            (SceneObject? Thing, SceneObject? Other, float Lead)? last = null;
            return () =>
            {
                Vector2? place = Aim.PlaceOf(world, thing, out SceneObject? first);
                if (place - Aim.PlaceOf(world, other, out SceneObject? second) is not { } gap)
                {
                    last = null;
                    return $"{(place is null ? thing : other)} is not there";
                }

                float lead = Vector2.Dot(gap, side);
                float speed = isSoon && last is { } before && before.Thing == first && before.Other == second ? lead - before.Lead : 0;
                last = (first, second, lead);
                return lead + (speed * Foresight) > units ? null : $"{thing} is not {sideName} {other}";
            };
        }
    }

    private static Question About(string name, Func<SceneObject, string?> ask) =>
        new(player => () => player.Find(name) is { } thing ? ask(thing) : $"{name} is not there", new Spot(name)) { Ask = ask };
}
