using System.Collections.Concurrent;
using System.Reflection;

namespace Platform.Scene;

/// <content>Slips are an author's mistakes that the game passes over, such as a state that no figure has. A player never hears of them.</content>
public sealed partial class World
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> NeededFields = [];

    /// <summary>All slips so far, each once. They are only looked for where somebody has put a set here.</summary>
    public HashSet<string>? Slips { get; set; }

    /// <summary>Notes the slip that there is no sound of that name. An empty name asks for silence.</summary>
    public void MissSound(string? name)
    {
        if (!string.IsNullOrEmpty(name))
        {
            Slips?.Add($"there is no sound {name}" + Content.ProposeSound(name));
        }
    }

    /// <summary>A field that cannot be null by its declaration must have been filled when its component has started.</summary>
    internal void FindEmptyFields(SceneComponent component)
    {
        foreach (FieldInfo field in Slips is null ? [] : NeededFields.GetOrAdd(component.GetType(), FindNeededFields))
        {
            if (field.GetValue(component) is null)
            {
                Slips!.Add($"{component}: {field.Name} is empty; fill it in the scene, or declare it with a ?");
            }
        }
    }

    internal void FindUnknownLayers(ReadOnlySpan<string> layers)
    {
        foreach (string layer in Slips is null ? [] : layers)
        {
            if (Content.Marks.FindMistake(Resources.Marks.Layer, layer) is { } mistake)
            {
                Slips!.Add(mistake);
            }
        }
    }

    private static FieldInfo[] FindNeededFields(Type type) => Array.FindAll(SceneFields.Of(type),
        field => !field.FieldType.IsValueType && new NullabilityInfoContext().Create(field).ReadState == NullabilityState.NotNull);
}
