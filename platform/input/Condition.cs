using System.Reflection;
using Platform.Motion;
using Platform.Resources;
using Platform.Scene;

namespace Platform.Input;

/// <summary>What a player can wait for, each as a question that is asked of a thing again and again.</summary>
internal static class Condition
{
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.IgnoreCase;

    public static Func<bool> Always(SceneObject thing) => () => true;

    /// <summary>Whether the thing, or a figure in it, plays a state.</summary>
    public static Func<SceneObject, Func<bool>> Plays(string state) => thing =>
    {
        List<ClipPlayer> players = thing.GetAllBelow<ClipPlayer>(hiddenToo: true);
        return players.Find(player => player.Has(state)) is { } player
            ? () => player.Playing == state
            : throw new FormatException($"{thing} has no state {state}"
                + Mistakes.Propose(state, players.SelectMany(player => player.Clips).Select(clip => clip.Name)));
    };

    /// <summary>Whether a field or property of one of its components is true.</summary>
    public static Func<SceneObject, Func<bool>> IsTrue(string name) => thing =>
    {
        foreach (SceneComponent component in thing.Components)
        {
            for (Type? type = component.GetType(); type is not null; type = type.BaseType)
            {
                if (type.GetField(name, Any) is { } field && field.FieldType == typeof(bool))
                {
                    return () => (bool)field.GetValue(component)!;
                }

                if (type.GetProperty(name, Any) is { } property && property.PropertyType == typeof(bool))
                {
                    return () => (bool)property.GetValue(component)!;
                }
            }
        }

        throw new FormatException($"nothing on {thing} has a field {name} that is true or false");
    };
}
