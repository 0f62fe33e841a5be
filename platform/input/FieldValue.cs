using System.Globalization;
using System.Numerics;
using System.Reflection;
using Platform.Scene;

namespace Platform.Input;

/// <summary>What a play-through says of a field or property of a component: "val=10", or "hasKey" for one that is true.</summary>
internal readonly record struct FieldValue(string Name, string? Value)
{
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.IgnoreCase | BindingFlags.DeclaredOnly;

    public static FieldValue Parse(string text) => text.Split('=', 2) is [var name, var value] ? new(name, value) : new(text, null);

    /// <summary>Whether a thing is meant by a name such as "Item", "Item{val=10}" or "Piece{id=1, IsLoose}".</summary>
    public static bool IsMeant(SceneObject thing, string name) => thing.Name == name
        || (name.EndsWith('}') && name.StartsWith(thing.Name + '{', StringComparison.Ordinal)
            && name[(thing.Name.Length + 1)..^1].Split(',', StringSplitOptions.TrimEntries).Select(Parse)
                .All(wanted => wanted.Find(thing) is not null && wanted.IsOn(thing)));

    public bool IsOn(SceneObject thing) => ReadFrom(thing).Equals(Value ?? "true", StringComparison.OrdinalIgnoreCase);

    /// <summary>What the field holds, as a play-through would write it.</summary>
    /// <exception cref="FormatException">No component of the thing has such a field.</exception>
    public string ReadFrom(SceneObject thing) =>
        Find(thing) ?? throw new FormatException($"nothing on {thing} has a field {Name}{(Value is null ? " that is true or false" : "")}");

    private static string Write(object? value) => value switch
    {
        null => "null",
        bool isTrue => isTrue ? "true" : "false",
        Cell cell => $"{cell.X} {cell.Y}",
        Vector2 point => $"{Write(point.X)} {Write(point.Y)}",
        SceneComponent component => component.Object.Name,
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };

    private string? Find(SceneObject thing)
    {
        foreach (SceneComponent component in thing.Components)
        {
            for (Type? type = component.GetType(); type is not null; type = type.BaseType)
            {
                foreach (MemberInfo member in type.GetMember(Name, MemberTypes.Field | MemberTypes.Property, Any))
                {
                    object? value = member is FieldInfo field ? field.GetValue(component) : ((PropertyInfo)member).GetValue(component);
                    if (Value is not null || value is bool)
                    {
                        return Write(value);
                    }
                }
            }
        }

        return null;
    }
}
