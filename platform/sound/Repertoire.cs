/*
 * Walks the fields of every component in a scene and gathers the sounds it meets. AddFields hands
 * each field's value to Add, which keeps sounds, looks up the names in clips, and descends into
 * lists and records, passing the owning object along for the lookup.
 */
using System.Collections;
using System.Reflection;
using Platform.Motion;
using Platform.Resources;
using Platform.Scene;

namespace Platform.Sounds;

/// <summary>Every sound that a scene may play: what its components hold, and what its clips name.</summary>
internal sealed class Repertoire(Content content)
{
    /// <summary>
    /// Lives as long as the collector and is itself handed out, so a further Collect adds to the
    /// set already returned.
    /// </summary>
    private readonly HashSet<Sound> sounds = [];

    public IReadOnlySet<Sound> Collect(SceneObject scene)
    {
        foreach (SceneComponent component in scene.GetAllBelow<SceneComponent>(hiddenToo: true))
        {
            AddFields(component, component.Object);
        }

        return sounds;
    }

    private void AddFields(object record, SceneObject owner)
    {
        foreach (FieldInfo field in SceneFields.Of(record.GetType()))
        {
            Add(field.GetValue(record), owner);
        }
    }

    private void Add(object? value, SceneObject owner)
    {
        switch (value)
        {
            case Sound sound:
                sounds.Add(sound);
                break;
            case Clip clip:
                // OfType lets no null through, so names without a sound are dropped.
                sounds.UnionWith(clip.Sounds.Select(name => content.Sound(name, owner)).OfType<Sound>());
                break;
            case null or string or Perishable:
                break;
            case IList list:
                foreach (object? item in list)
                {
                    Add(item, owner);
                }

                break;
            case var record when SceneFields.IsRecord(record.GetType()):
                AddFields(record, owner);
                break;
        }
    }
}
