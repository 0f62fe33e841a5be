using System.Collections;
using System.Reflection;
using Platform.Motion;
using Platform.Resources;
using Platform.Scene;

namespace Platform.Sounds;

/// <summary>Every sound that a scene may play: what its components hold, and what its clips name.</summary>
internal sealed class Repertoire(Content content, SceneObject scene)
{
    private readonly HashSet<Sound> sounds = [];

    public IReadOnlySet<Sound> Collect()
    {
        scene.GetAllBelow<SceneComponent>(hiddenToo: true).ForEach(AddFields);
        return sounds;
    }

    private void AddFields(object owner)
    {
        foreach (FieldInfo field in SceneFields.Of(owner.GetType()))
        {
            Add(field.GetValue(owner));
        }
    }

    private void Add(object? value)
    {
        switch (value)
        {
            case Sound sound:
                sounds.Add(sound);
                break;
            case Clip clip:
                sounds.UnionWith(clip.Sounds.Select(name => content.Sound($"{scene}/{name}")).OfType<Sound>());
                break;
            case null or string or Perishable:
                break;
            case IList list:
                foreach (object? item in list)
                {
                    Add(item);
                }

                break;
            case var record when SceneFields.IsRecord(record.GetType()):
                AddFields(record);
                break;
        }
    }
}
