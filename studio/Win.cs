using Platform.Input;
using Platform.Resources;

namespace Studio;

/// <summary>Plays the play-throughs of scenes, all at once, and says what comes out and when.</summary>
internal static class Win
{
    public static void Play(Content content, Arguments arguments, Mistakes mistakes)
    {
        IEnumerable<string> names = arguments.Names.Count > 0 ? arguments.Expand(content, ".play") : content.Names(".play");
        Playthrough[] runs = [.. names.SelectMany(name => Read(content, name, mistakes))];
        bool isFilmed = arguments.Output is not null;
        content.PixelDensity *= isFilmed ? Sheet.Scale : 1;
        Film[] films = Array.ConvertAll(runs, run => new Film(run, isFilmed));
        Parallel.ForEach(films, film => film.Play(content));
        foreach (Film film in films)
        {
            Console.WriteLine(film.Result);
            if (film.Mistake is { } mistake)
            {
                mistakes.Add(mistake);
            }
        }

        Console.WriteLine($"{runs.Length} play-throughs, {films.Count(film => film.Mistake is not null)} went wrong");
        if (films.Any(film => film.Pictures.Count > 0))
        {
            Sheet.Save(arguments.Output, [.. films.Select(film => film.Pictures)]);
        }
    }

    private static List<Playthrough> Read(Content content, string name, Mistakes mistakes)
    {
        List<Playthrough> runs = content.Playthroughs(name, mistakes);
        if (runs.Count == 0)
        {
            mistakes.Add($"there is no play-through in {name}.play" + Mistakes.Propose(name, content.Names(".play")));
        }

        return runs;
    }
}
