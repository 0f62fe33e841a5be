namespace Platform.Resources;

/// <summary>The physics layers and the tags that objects may carry, as Marks.tsv lists them. Without that table any name will do.</summary>
internal sealed class Marks(Content content)
{
    public const string Layer = "layer";
    public const string Tag = "tag";

    private readonly ILookup<string, string> known = content.Table("Marks", row => (Kind: row[0], Name: row[1])).ToLookup(mark => mark.Kind, mark => mark.Name);

    /// <summary>What is wrong with the name, or nothing.</summary>
    public string? FindMistake(string kind, string name) => known.Count == 0 || name == "" || known[kind].Contains(name)
        ? null
        : $"Marks.tsv has no {kind} {name}" + Mistakes.Propose(name, known[kind]);

    /// <exception cref="FormatException">It is not listed.</exception>
    public string Check(string kind, string name) => FindMistake(kind, name) is { } mistake ? throw new FormatException(mistake) : name;
}
