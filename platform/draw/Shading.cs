using System.Numerics;
using SkiaSharp;

namespace Platform.Draw;

/// <summary>A shader at work on one thing. It is set up anew only when the picture or a value has changed.</summary>
internal sealed class Shading(Shader shader, SKRuntimeEffectUniforms uniforms, SKRuntimeEffectChildren children) : IDisposable
{
    private readonly Vector4[] values = new Vector4[shader.Values.Count];
    private readonly SKShader?[] pictures = new SKShader?[shader.Pictures.Count];
    private Matrix3x2 place;
    private float time;
    private SKShader? result;

    public Shader Shader => shader;

    public SKShader Make(Brush brush, SKShader picture, List<ShaderValue> given, float now, Matrix3x2 newPlace)
    {
        bool isNew = result is null;
        bool isChanged = isNew;
        for (int i = 0; i < values.Length; i++)
        {
            (string name, int count, Vector4 value) = shader.Values[i];
            value = ShaderValue.Find(given, name)?.Value ?? value;
            if (isNew || values[i] != value)
            {
                values[i] = value;
                uniforms[name] = count switch
                {
                    1 => value.X,
                    2 => new SKPoint(value.X, value.Y),
                    3 => new SKPoint3(value.X, value.Y, value.Z),
                    _ => new SKColorF(value.X, value.Y, value.Z, value.W),
                };
                isChanged = true;
            }
        }

        for (int i = 0; i < pictures.Length; i++)
        {
            string name = shader.Pictures[i];
            SKShader shown = name == "picture" ? picture : ShaderValue.Find(given, name)?.Picture is { } more ? brush.ShaderOf(more) : Brush.Clear;
            if (pictures[i] != shown)
            {
                children[name] = pictures[i] = shown;
                isChanged = true;
            }
        }

        if (shader.KnowsTime && (isNew || time != now))
        {
            uniforms["_Time"] = time = now;
            isChanged = true;
        }

        if (shader.KnowsPlace && (isNew || place != newPlace))
        {
            place = newPlace;
            uniforms["_Place"] = new SKMatrix(place.M11, place.M12, 0, place.M21, place.M22, 0, place.M31, place.M32, 1); // column by column
            isChanged = true;
        }

        if (isChanged)
        {
            result?.Dispose();
            result = shader.Effect.ToShader(uniforms, children);
        }

        return result!;
    }

    public void Dispose()
    {
        uniforms.Dispose();
        children.Dispose();
        result?.Dispose();
    }
}
