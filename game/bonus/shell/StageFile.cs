using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Platform.Resources;

namespace Tamsel;

/// <summary>The JSON in which stages are kept. Keys are the names of a record's public fields, a cell is {"x":1,"y":2}, a choice is its
/// number, and what is null is left out.</summary>
public static class StageFile
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepToFields } },
    };

    /// <param name="content">Where it lies.</param>
    /// <param name="path">Its name, without the ending.</param>
    /// <param name="isSound">Whether the game can be played with what was read. It may stumble over a list that is too short or has a hole.</param>
    /// <exception cref="FormatException">The file is missing or damaged; tells which.</exception>
    public static T Read<T>(Content content, string path, Func<T, bool> isSound)
        where T : class => Parse(content.Text(path, ".json") ?? throw new FormatException($"there is no stage file {path}"), path, isSound);

    /// <summary>The same for a text that the caller has fetched.</summary>
    public static T Parse<T>(string json, string path, Func<T, bool> isSound)
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json, Options) is { } stage && isSound(stage) ? stage : throw new FormatException("it cannot be played");
        }
        catch (Exception error) when (error is JsonException or SystemException)
        {
            throw new FormatException($"the stage file {path} is damaged: {error.Message}", error);
        }
    }

    /// <summary>The text of a file, on one line.</summary>
    public static string ToJson<T>(T stage) => JsonSerializer.Serialize(stage, Options);

    /// <summary>Leaves either the old file or the new one, never half of it.</summary>
    public static void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        string draft = OwnFile.Claim(file + ".new");
        try
        {
            File.WriteAllText(draft, text);
            File.Move(draft, file, overwrite: true);
        }
        finally
        {
            File.Delete(draft);
        }
    }

    /// <summary>What a record only computes is not stored, and a number that names no choice is damage.</summary>
    private static void KeepToFields(JsonTypeInfo type)
    {
        foreach (JsonPropertyInfo member in type.Properties.ToArray())
        {
            member.Name = type.Type == typeof(Cell) ? member.Name.ToLowerInvariant() : member.Name;
            if (member.Set is not { } set)
            {
                type.Properties.Remove(member);
            }
            else if (member.PropertyType.IsEnum)
            {
                member.Set = (owner, value) =>
                    set(owner, Enum.IsDefined(member.PropertyType, value!) ? value : throw new JsonException($"{value} is no {member.Name}"));
            }
        }
    }
}
