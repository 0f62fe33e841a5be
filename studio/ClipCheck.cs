using Platform.Motion;
using Platform.Resources;
using Platform.Scene;
using Tamsel;

namespace Studio;

/// <summary>Finds clips that name a part, a state or a sound which is not there, or a part that they cannot reach, touches without their
/// sound, and units that no finger reaches.</summary>
/// <param name="content">Where the sounds are.</param>
/// <param name="things">The names of everything in all scenes: since figures share their clips, a part may be missing in one, but not in all.</param>
/// <param name="mistakes">Where to tell it.</param>
internal sealed class ClipCheck(Content content, IReadOnlySet<string> things, Mistakes mistakes)
{
    public void Read(SceneObject scene)
    {
        foreach (Timeline timeline in scene.GetAllBelow<Timeline>(hiddenToo: true))
        {
            Read(timeline.Clip, timeline.Object);
        }

        foreach (ClipPlayer player in scene.GetAllBelow<ClipPlayer>(hiddenToo: true))
        {
            if (player.State != "Default")
            {
                Ask(player, player.State, $"{player.Object} in {scene}");
            }

            player.Clips.ForEach(clip => Read(clip, player.Object));
        }

        // Templates play the sounds of the level that uses them.
        IEnumerable<ActionTrigger> triggers = scene.Get<Level>() is null ? [] : scene.GetAllBelow<ActionTrigger>(hiddenToo: true);
        foreach (ActionTrigger trigger in triggers.Where(trigger => trigger.sound != ""))
        {
            FindSound(trigger.sound, scene, $"{trigger.Object} in {scene}");
        }

        FindOutOfReach(scene);
        FindUntouched(scene);
    }

    /// <summary>A finger finds only the first unit of a thing, so nobody can drag what has a plain one before.</summary>
    private void FindUntouched(SceneObject scene)
    {
        foreach (Unit unit in scene.GetAllBelow<Unit>(hiddenToo: true).Where(unit => unit.interaction != Unit.Interaction.None))
        {
            if (unit.Get<Unit>() is { } first && first != unit)
            {
                mistakes.Add($"{unit.Object} in {scene}: no finger reaches its {unit.GetType().Name} behind its {first.GetType().Name}; leave that out");
            }
        }
    }

    /// <summary>A clip reaches only what lies below its player. Clips from other files may name parts that a figure lacks, and so may one
    /// that several copies share, as long as one of them has the part.</summary>
    private void FindOutOfReach(SceneObject scene)
    {
        IEnumerable<IGrouping<Clip, SceneObject>> written = scene.GetAllBelow<ClipPlayer>(hiddenToo: true)
            .SelectMany(player => player.Clips, (player, clip) => (Clip: clip, Owner: player.Object))
            .Where(played => played.Clip.Place.StartsWith($"{scene.Name}.scene:"))
            .GroupBy(played => played.Clip, played => played.Owner);
        foreach (IGrouping<Clip, SceneObject> owners in written)
        {
            foreach (string part in owners.Key.Parts.Where(part => scene.FindBelow(part) is not null && owners.All(owner => owner.FindBelow(part) is null)))
            {
                mistakes.Add($"{owners.Key.Place}: {part} is not below {owners.First().Name}, whose clip names it; use a Timeline, a call or a player further up");
            }
        }
    }

    private void Read(Clip? clip, SceneObject owner)
    {
        foreach (string part in clip?.Parts.Where(part => !things.Contains(part)) ?? [])
        {
            mistakes.Add($"{clip!.Place}: nothing is called {part}" + Mistakes.Propose(part, things));
        }

        foreach (string sound in clip?.Sounds ?? [])
        {
            FindSound(sound, owner, clip!.Place);
        }

        foreach ((string part, string state) in clip?.Plays ?? [])
        {
            if (owner.FindBelow(part)?.Get<ClipPlayer>() is { } other)
            {
                Ask(other, state, $"{clip!.Place}: {part}");
            }
        }
    }

    private void FindSound(string sound, SceneObject owner, string place) => mistakes.Try(() =>
    {
        if (content.Sound(sound, owner) is null)
        {
            mistakes.Add($"{place}: there is no sound {sound}" + content.ProposeSound(sound));
        }
    });

    private void Ask(ClipPlayer player, string state, string who)
    {
        if (!player.Has(state))
        {
            mistakes.Add($"{who} has no state {state}" + Mistakes.Propose(state, player.Clips.Select(clip => clip.Name)));
        }
    }
}
