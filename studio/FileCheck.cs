using System.Security.Cryptography;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Platform.Resources;

namespace Studio;

/// <summary>Finds files that are there twice, or that nothing asks for.</summary>
internal static partial class FileCheck
{
    private static readonly string[] Rooms = ["desktop", "game", "platform", "studio"];
    private static readonly string[] Asked = [".scene", ".svg", ".sksl"];

    public static void FindDoubles(Content content, Mistakes mistakes)
    {
        foreach (IGrouping<string, string> same in content.Paths
            .GroupBy(path => new FileInfo(path).Length).Where(sameSize => sameSize.Count() > 1).SelectMany(sameSize => sameSize)
            .GroupBy(path => Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(path)))).Where(same => same.Count() > 1))
        {
            mistakes.Add($"{string.Join(" and ", same.Select(Path.GetFileName).Order())} are the same");
        }
    }

    /// <summary>A clip is reviewed line by line, so each key has a line of its own.</summary>
    public static void FindCrowdedLines(Content content, string scene, Mistakes mistakes)
    {
        foreach (IGrouping<int, XElement> line in content.FindScene(scene)!.Descendants("key")
            .GroupBy(key => ((IXmlLineInfo)key).LineNumber).Where(line => line.Count() > 1))
        {
            mistakes.Add($"{scene}.scene:{line.Key}: {line.Count()} keys on one line; write one <key> a line");
        }
    }

    /// <summary>Scenes, pictures and shaders that no scene, script or table names. Scripts may put a number behind a name, and a popup opens
    /// the scene called like its class.</summary>
    public static IEnumerable<string> FindUnused(Content content)
    {
        IEnumerable<string> scripts = Rooms.Where(Directory.Exists).SelectMany(room => Directory.EnumerateFiles(room, "*.cs", SearchOption.AllDirectories));
        IEnumerable<string> written = content.Names(".scene").SelectMany(name => content.FindScene(name)!.DescendantsAndSelf().Attributes())
            .Select(attribute => attribute.Value).Concat(scripts.SelectMany(path => Quoted().Matches(File.ReadAllText(path)).Select(text => text.Value)))
            .Concat(content.Components.Keys).Concat(content.Names(".tsv").Select(name => content.Text(name, ".tsv")!));
        HashSet<string> words = new(written.SelectMany(text => text.Split([' ', ',', '/', '"', '{', '\t', '\n'])), StringComparer.OrdinalIgnoreCase);
        return Asked.SelectMany(ending => content.Names(ending)
            .Where(name => !words.Contains(name) && !words.Contains(Numbered().Replace(name, ""))).Select(name => name + ending));
    }

    [GeneratedRegex("\"[^\"\n]*\"")]
    private static partial Regex Quoted();

    [GeneratedRegex(@"\d.*")]
    private static partial Regex Numbered();
}
