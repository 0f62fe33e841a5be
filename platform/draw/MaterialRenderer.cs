using System.Numerics;
using SkiaSharp;

namespace Platform.Draw;

/// <summary>What can be drawn through a shader, with values of its own: <c>picture["_MixOpacity"] = 0.3f</c>.</summary>
public abstract class MaterialRenderer : Renderer
{
    /// <summary>The shader. With and without one, everything can go under water ("_Fader": 0 is dry, 1 is under it) and dissolve
    /// ("_MixOpacity": 1 is whole, 0 is gone), unless the shader has a value of that name for itself.</summary>
    public Shader? Material;
    public List<ShaderValue> Values = [];

    private Shading? own;
    private Shading? dissolve;

    /// <summary>Whether shaders would change nothing.</summary>
    protected bool IsPlain => Material is null && (Values.Count == 0 || !IsDissolving);

    /// <summary>The box of the whole thing that this one is a part of: places in the shader count from it.</summary>
    protected internal virtual Box Frame => Reach;

    /// <summary>How deep it stands in water: from 0, dry, to 1.</summary>
    internal float Depth => Values.Count > 0 && Material?.StartOf("_Fader") is null ? this["_Fader"] : 0;

    internal bool IsDissolved => IsDissolving && this["_MixOpacity"] <= 0;

    private bool IsDissolving => this["_MixOpacity"] < 1 && Material?.StartOf("_MixOpacity") is null;

    public float this[string name]
    {
        get => Get(name).X;
        set => Set(name, new Vector4(value, 0, 0, 0));
    }

    public Color GetColor(string name) => new(Get(name));

    public void SetColor(string name, Color color) => Set(name, color.ToVector());

    /// <summary>Gives the shader one more picture.</summary>
    public void SetPicture(string name, Sprite? picture) => FindOrAdd(name).Picture = picture;

    internal void Set(string name, Vector4 value) => FindOrAdd(name).Value = value;

    /// <param name="brush">The brush that draws it.</param>
    /// <param name="paint">Gets what comes of it.</param>
    /// <param name="picture">What is drawn through the shaders.</param>
    /// <param name="place">Where it is, in pixels of the art with y downwards.</param>
    internal void Shade(Brush brush, SKPaint paint, SKShader picture, Matrix3x2 place)
    {
        nint Use(ref Shading? shading, Shader shader, nint seen)
        {
            shading = shading?.Shader == shader ? shading : new Shading(shader);
            Matrix3x2 share = default;
            if (shader.Place is not null)
            {
                Box frame = Frame;
                share = place * Matrix3x2.CreateTranslation(-frame.Min) * Matrix3x2.CreateScale(Vector2.One / frame.Size);
            }

            return shading.Make(brush, seen, Values, World.Time, share);
        }

        nint shown = picture.Handle;
        shown = Material is null ? shown : Use(ref own, Material, shown);
        shown = IsDissolving ? Use(ref dissolve, dissolve?.Shader ?? World.Content.Shader("Dissolve"), shown) : shown;
        Shading.Put(paint, shown);
        GC.KeepAlive(picture);
    }

    private Vector4 Get(string name) =>
        ShaderValue.Find(Values, name)?.Value ?? Material?.StartOf(name) ?? (name == "_MixOpacity" ? Vector4.One : Vector4.Zero);

    private ShaderValue FindOrAdd(string name)
    {
        ShaderValue? value = ShaderValue.Find(Values, name);
        if (value is null)
        {
            value = new ShaderValue { Name = name };
            Values.Add(value);
        }

        return value;
    }
}
