using Platform.Input;
using Platform.Resources;
using Platform.Scene;

namespace Studio;

/// <summary>Finds play-throughs that cannot be played, without playing them.</summary>
/// <param name="content">Where they lie.</param>
/// <param name="scenes">All scenes by their names.</param>
/// <param name="things">The names of everything in them: a popup or a copy may come while a scene plays.</param>
internal sealed class PlayCheck(Content content, IReadOnlyDictionary<string, SceneObject> scenes, IReadOnlySet<string> things)
{
    public void Read(string name, Mistakes mistakes)
    {
        List<Playthrough> runs = content.Playthroughs(name, mistakes);
        if (!scenes.TryGetValue(name, out SceneObject? scene))
        {
            mistakes.Add($"{name}.play: there is no {name}.scene" + Mistakes.Propose(name, scenes.Keys));
            return;
        }

        foreach (Playthrough run in runs.Where(run => run.Given.Count > 0))
        {
            mistakes.Try(() => Stage.Make(content, run), run.Place);
        }

        foreach (Move move in runs.SelectMany(run => run.Moves))
        {
            IEnumerable<(Spot, Question?)> asked = move.Questions.SelectMany(question => question.Spots.Select(spot => (spot, (Question?)question)));
            foreach ((Spot spot, Question? question) in asked.Concat(move.Spots.Select(spot => (spot, (Question?)null))))
            {
                mistakes.Try(() => Look(scene, spot, question), move.Place);
            }
        }
    }

    private void Look(SceneObject scene, Spot spot, Question? question)
    {
        if (spot.Thing is null || spot.Thing.Contains('{'))
        {
            return; // which thing a field picks shows only in play
        }

        string last = spot.Thing.Split('/')[^1];
        if (scene.Name != last && scene.FindBelow(last) is null && things.Contains(last))
        {
            return;
        }

        SceneObject thing = new NameFinder().Find(spot.Thing, scene);
        if (spot.Cell is not null && thing.Get<Board>() is null)
        {
            throw new FormatException($"there is no board on {thing}");
        }

        question?.Ask?.Invoke(thing);
    }
}
