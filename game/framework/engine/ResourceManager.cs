using Platform.Resources;

namespace Quorvik.Engine;

/// <summary>Fetches pictures, templates and texts by their path. Pictures and texts are kept by the content itself.</summary>
public static class ResourceManager
{
    private static Content Content => World.Current.Content;

    public static Sprite? LoadSprite(string path) => Content.Sprite(path);

    /// <summary>One picture of a sheet.</summary>
    public static Sprite? LoadSprite(string path, string spriteName) => Content.Sprite($"{path}/{spriteName}");

    /// <summary>Begins to load a scene and its pictures on another thread. Whoever asks for it next need not wait.</summary>
    public static void Prepare(string path)
    {
        Content content = Content;
        World.Current.Own<Loading>()[path] = content.Chores.Run(() =>
        {
            SceneObject scene = content.Load(path);
            content.Prepare(scene);
            return scene;
        });
    }

    /// <summary>An object from a scene file, in no world yet.</summary>
    public static SceneObject Load(string path) =>
        World.Current.Own<Loading>().Remove(path, out Task<SceneObject>? scene) ? scene.GetAwaiter().GetResult() : Content.Load(path);

    /// <summary>A new object of the present scene. The template of what is needed often is kept.</summary>
    public static SceneObject LoadAndInstantiate(string path, bool useCache)
    {
        if (!useCache)
        {
            return World.Current.Add(Load(path));
        }

        Templates templates = World.Current.Own<Templates>();
        if (!templates.TryGetValue(path, out SceneObject? template))
        {
            templates[path] = template = Load(path);
        }

        return World.Current.Add(template.Clone());
    }

    public static string? LoadTextAsset(string path) => Content.Text(path, ".json");

    private sealed class Loading : Dictionary<string, Task<SceneObject>>
    {
    }

    private sealed class Templates : Dictionary<string, SceneObject>
    {
    }
}
