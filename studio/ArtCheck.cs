/*
 * Checks one SVG file and gathers what is wrong with it in a list that the caller hands in. Read
 * first collects the named elements, then lets CheckElement compare each element and attribute
 * with the tables of what is allowed, and then weighs the file. Only while the list is empty do
 * ShapeCheck and a trial run of the painter follow, so these two see nothing that the tables have
 * already refused.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Platform.Draw;
using Platform.Resources;
using SkiaSharp;

namespace Studio;

/// <summary>Finds what art must not have: all that the painter does not know, would pass over, or takes too long to draw.</summary>
internal static partial class ArtCheck
{
    /// <summary>The size at which a figure begins to make a scene slow to open, in bytes.</summary>
    private const int LargestFigure = 13000;
    /// <summary>
    /// The same for a file with a "Floor", in bytes.
    /// </summary>
    private const int LargestPlace = 40000;

    /// <summary>
    /// Allowed on each element in Elements, besides its own attributes.
    /// </summary>
    private static readonly string[] Everywhere =
    [
        "id", "transform", "opacity", "display", "clip-path", "fill", "fill-rule", "stroke", "stroke-width", "stroke-linecap", "stroke-linejoin", "stroke-dasharray",
        "fill-opacity", "stroke-opacity", "data-pivot", "data-parent", "data-depth", "data-floor", "data-slice", "data-light", "data-glow", "data-fade",
    ];

    /// <summary>
    /// Their values must be one plain number, so "50%" is a mistake.
    /// </summary>
    private static readonly string[] Numbers =
    [
        "opacity", "fill-opacity", "stroke-opacity", "stop-opacity", "stroke-width",
        "cx", "cy", "r", "rx", "ry", "x", "y", "width", "height", "x1", "y1", "x2", "y2", "offset",
    ];

    /// <summary>
    /// The elements that art may have, with the attributes they take beyond those of Everywhere. An
    /// empty list still permits the latter.
    /// </summary>
    private static readonly Dictionary<string, string[]> Elements = new()
    {
        ["svg"] = ["xmlns", "viewBox", "width", "height"],
        ["defs"] = [],
        ["g"] = [],
        ["path"] = ["d"],
        ["polygon"] = ["points"],
        ["circle"] = ["cx", "cy", "r"],
        ["ellipse"] = ["cx", "cy", "rx", "ry"],
        ["rect"] = ["x", "y", "width", "height", "rx", "ry"],
        ["clipPath"] = [],
        ["linearGradient"] = ["x1", "y1", "x2", "y2"],
        ["radialGradient"] = ["cx", "cy", "r"],
        ["stop"] = ["offset", "stop-color", "stop-opacity"],
    };

    public static void Read(Content content, string name, Mistakes mistakes)
    {
        string path = content.PathOf(name, ".svg")!;
        XElement file = XmlFile.Load(path);
        // Filled completely before any attribute is checked, because a link or a data-parent may
        // name an element further down.
        Dictionary<string, XElement> known = [];
        foreach (XElement element in file.DescendantsAndSelf())
        {
            string id = Drawing.NameOf(element);
            // Elements without a name are passed over. Of two with the same name the first stays
            // in the table.
            if (id != "" && !known.TryAdd(id, element))
            {
                mistakes.Add(element, $"there are two '{id}' in this file");
            }
        }

        foreach (XElement element in file.DescendantsAndSelf())
        {
            CheckElement(content, element, known, mistakes);
        }

        bool isFigure = known.ContainsKey("Shadow");
        bool isPlace = known.ContainsKey("Floor");
        // A floor outweighs a shadow: 15000 bytes are too much with only a "Shadow", but not with
        // a "Floor". A file with neither has no limit.
        int limit = isPlace ? LargestPlace : isFigure ? LargestFigure : int.MaxValue;
        if (new FileInfo(path).Length is var size && size > limit)
        {
            mistakes.Add($"{name}.svg: {size} bytes are too much for a {(isPlace ? "place" : "figure")}, {limit} are enough; draw fewer shapes");
        }

        // Mistakes that were in the list before this call count too, and then neither shapes nor
        // painting are tried.
        if (mistakes.All.Count == 0)
        {
            ShapeCheck.Read(file, isPlace, mistakes);
        }

        // the painter has the last word, also about what is hidden at first
        SvgPainter painter = new(file);
        // Hidden groups are recorded one by one, besides the whole file. The pictures are thrown
        // away at once, as only the attempt to make them matters here.
        foreach (XElement group in mistakes.All.Count > 0 ? [] : file.DescendantsAndSelf().Where(element => element == file || (string?)element.Attribute("display") == "none"))
        {
            painter.Record(group, group.Elements()).Dispose();
        }
    }

    /// <summary>
    /// An unknown element gives a single mistake and its attributes are not looked at, but its
    /// children still are, since Read walks all descendants.
    /// </summary>
    private static void CheckElement(Content content, XElement element, Dictionary<string, XElement> known, Mistakes mistakes)
    {
        if (!Elements.TryGetValue(element.Name.LocalName, out string[]? own))
        {
            mistakes.Add(element, $"art cannot have a <{element.Name.LocalName}>");
            return;
        }

        foreach (XAttribute attribute in element.Attributes())
        {
            string name = attribute.Name.LocalName;
            string value = attribute.Value;
            // The first arm that fits decides, so an attribute gets one mistake at most. Whether
            // the name is allowed comes before any look at the value: "cx" on a rect is refused
            // even if it is a number. Names without an arm, such as "transform", pass with any
            // value.
            string? fault = name switch
            {
                _ when !own.Contains(name) && !Everywhere.Contains(name) =>
                    $"<{element.Name.LocalName}> has no '{name}' in our art" + Mistakes.Propose(name, own.Concat(Everywhere)),
                "d" => SKPath.ParseSvgPathData(value) is null ? "art cannot have such a path" : null,
                "fill" or "stroke" or "stop-color" or "clip-path" => FaultOfPaint(value, known),
                "data-glow" => Color.Parse(value) is null ? $"'{value}' is not a colour such as #FFB627" : null,
                "data-light" => value.Split(' ').Except(content.Lights.Select(light => light.Name).Append(Light.Day)).FirstOrDefault() is { } unknown
                    ? $"there is no light '{unknown}'"
                    : null,
                "data-parent" => known.ContainsKey(value) ? null : $"there is no part '{value}'" + Mistakes.Propose(value, known.Keys),
                "data-pivot" => value.Split(' ').Length == 2 && value.Split(' ').All(IsNumber) ? null : $"'{value}' is not a point such as 26 -84",
                _ when Numbers.Contains(name) => IsNumber(value) ? null : $"'{value}' is not a number",
                _ => null,
            };
            if (fault is not null)
            {
                mistakes.Add(attribute, fault);
            }
        }
    }

    /// <summary>
    /// Only a link fills the group: "url(#sky)" gives "sky", which must be the id of an element in
    /// the file. "none" and "#FFB627" leave it empty and pass, while "#FFF" does not match at all.
    /// </summary>
    private static string? FaultOfPaint(string value, Dictionary<string, XElement> known)
    {
        Match paint = Paint().Match(value);
        string link = paint.Groups[1].Value;
        return !paint.Success ? $"'{value}' is not a colour such as #FFB627"
            : link != "" && !known.ContainsKey(link) ? $"'{link}' is not defined" + Mistakes.Propose(link, known.Keys)
            : null;
    }

    /// <summary>
    /// The invariant culture reads "0.5" alike on machines that write a decimal comma.
    /// </summary>
    private static bool IsNumber(string value) => float.TryParse(value, CultureInfo.InvariantCulture, out _);

    [GeneratedRegex("^(?:none|#[0-9A-Fa-f]{6}|url\\(#(.+)\\))$")]
    private static partial Regex Paint();
}
