using Platform.Draw;
using Platform.Resources;
using Platform.Scene;

namespace Quorvik.Engine;

/// <summary>Fetches pictures, templates and texts by their path. Pictures and texts are kept by the content itself.</summary>
public static class ResourceManager
{
    private static Content Content => World.Current.Content;

    public static Sprite? LoadSprite(string path) => Content.Sprite(path);

    /// <summary>One picture of a sheet.</summary>
    public static Sprite? LoadSprite(string path, string spriteName) => Content.Sprite($"{path}/{spriteName}");

    /// <summary>A new object of the present scene. The template of what is needed often is kept.</summary>
    public static SceneObject LoadAndInstantiate(string path, bool useCache)
    {
        if (!useCache)
        {
            return World.Current.Add(Content.Load(path));
        }

        Templates templates = World.Current.Own<Templates>();
        if (!templates.TryGetValue(path, out SceneObject? template))
        {
            templates[path] = template = Content.Load(path);
        }

        return World.Current.Add(template.Clone());
    }

    public static string? LoadTextAsset(string path) => Content.Text(path, ".json");

    private sealed class Templates : Dictionary<string, SceneObject>
    {
    }
}
