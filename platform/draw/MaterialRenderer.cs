using System.Numerics;
using Platform.Scene;
using SkiaSharp;

namespace Platform.Draw;

/// <summary>What is drawn through a shader, with values of its own: <c>picture["_MixOpacity"] = 0.3f</c>.</summary>
public abstract class MaterialRenderer : Renderer
{
    /// <summary>The shader. Without one, everything can still dissolve ("_MixOpacity": 1 is whole, 0 is gone) and go under
    /// water ("_Fader": 0 is dry, 1 is under it).</summary>
    public Shader? Material;
    public List<ShaderValue> Values = [];

    private Shading? shading;
    private Shader? standard;

    /// <summary>The box of the whole thing that this one is a part of: places in the shader count from it.</summary>
    protected virtual Box Frame => Reach;

    private Shader Shader => Material ?? (standard ??= World.Content.Shader("Picture"));

    /// <summary>Whether a shader would change nothing.</summary>
    protected bool IsPlain
    {
        get
        {
            foreach (ShaderValue value in Values)
            {
                if ((value.Name == "_MixOpacity" && value.Value.X < 1) || (value.Name == "_Fader" && value.Value.X > 0))
                {
                    return false;
                }
            }

            return Material is null;
        }
    }

    public float this[string name]
    {
        get => Get(name).X;
        set => Set(name, new Vector4(value, 0, 0, 0));
    }

    public Color GetColor(string name) => new(Get(name));

    public void SetColor(string name, Color color) => Set(name, color.ToVector());

    /// <summary>Gives the shader one more picture.</summary>
    public void SetPicture(string name, Sprite? picture) => Find(name).Picture = picture;

    internal void Set(string name, Vector4 value) => Find(name).Value = value;

    /// <param name="picture">What is drawn through the shader.</param>
    /// <param name="place">Where it is, in pixels of the art with y downwards.</param>
    internal SKShader Shade(Brush brush, SKShader picture, Matrix3x2 place)
    {
        Shader shader = Shader;
        shading = shading?.Shader == shader ? shading : shader.Begin();
        if (shader.KnowsPlace)
        {
            Box frame = Frame;
            place *= Matrix3x2.CreateTranslation(-frame.Min) * Matrix3x2.CreateScale(Vector2.One / frame.Size);
        }

        return shading.Make(brush, picture, Values, World.Time, place);
    }

    private Vector4 Get(string name)
    {
        foreach (ShaderValue value in Values)
        {
            if (value.Name == name)
            {
                return value.Value;
            }
        }

        return Shader.StartOf(name);
    }

    private ShaderValue Find(string name)
    {
        foreach (ShaderValue value in Values)
        {
            if (value.Name == name)
            {
                return value;
            }
        }

        ShaderValue added = new() { Name = name };
        Values.Add(added);
        return added;
    }
}
