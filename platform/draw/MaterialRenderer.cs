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

    /// <summary>The values that need no shader. "_Seed" gives a thing other holes than its neighbour when it dissolves; with "_Softly" at 1 it gets
    /// none and only turns pale.</summary>
    internal static readonly string[] CommonValues = ["_Fader", "_MixOpacity", "_Seed", "_Softly"];

    private Shading? shading;

    /// <summary>Whether shaders would change nothing.</summary>
    protected bool IsPlain => Material is null;

    /// <summary>The box of the whole thing that this one is a part of: places in the shader count from it.</summary>
    protected internal virtual Box Frame => Reach;

    /// <summary>How deep it stands in water: from 0, dry, to 1.</summary>
    internal float Depth => Values.Count > 0 && Material?.StartOf("_Fader") is null ? this["_Fader"] : 0;

    /// <summary>How much of it has dissolved: from 0, whole, to 1.</summary>
    internal float Loss => Values.Count > 0 && Material?.StartOf("_MixOpacity") is null ? Math.Clamp(1 - this["_MixOpacity"], 0, 1) : 0;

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
        if (Material is null)
        {
            paint.Shader = picture;
            return;
        }

        shading = shading?.Shader == Material ? shading : new Shading(Material);
        Matrix3x2 share = default;
        if (Material.Place is not null)
        {
            Box frame = Frame;
            share = place * Matrix3x2.CreateTranslation(-frame.Min) * Matrix3x2.CreateScale(Vector2.One / frame.Size);
        }

        Shading.Put(paint, shading.Make(brush, picture.Handle, Values, World.Time, share));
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
