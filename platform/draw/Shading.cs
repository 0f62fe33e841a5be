using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Platform.Draw;

/// <summary>A shader at work on one thing. It is made anew only when the picture or a value has changed. Where a figure dissolves
/// that is dozens of times a frame, so it asks Skia itself: the objects of SkiaSharp would be garbage each time.</summary>
internal sealed class Shading(Shader shader) : IDisposable
{
    internal const string Skia = "libSkiaSharp";

    private readonly float[] numbers = new float[shader.Size];
    private readonly nint[] pictures = new nint[shader.Pictures.Count];
    private readonly SKShader?[] kept = new SKShader?[shader.Pictures.Count];
    private nint result;

    ~Shading() => Free();

    public Shader Shader => shader;

    /// <summary>Has a paint draw with what was made. The picture that it came from must live until then.</summary>
    public static void Put(SKPaint paint, nint made) => sk_paint_set_shader(paint.Handle, made);

    /// <param name="picture">What is drawn through it: the handle of a shader.</param>
    public nint Make(Brush brush, nint picture, List<ShaderValue> given, float time, Matrix3x2 place)
    {
        bool isChanged = result == 0;
        void Set(int index, float number) => (isChanged, numbers[index]) = (isChanged || numbers[index] != number, number);

        foreach ((string name, int first, int count, Vector4 start) in shader.Values)
        {
            Vector4 value = ShaderValue.Find(given, name)?.Value ?? start;
            for (int i = 0; i < count; i++)
            {
                Set(first + i, value[i]);
            }
        }

        if (shader.Time is { } clock)
        {
            Set(clock, time);
        }

        if (shader.Place is { } corner)
        {
            for (int i = 0; i < 6; i++)
            {
                Set(corner + (i / 2 * 3) + (i % 2), place[i / 2, i % 2]); // column by column, each with a 0 or 1 at its end
            }

            Set(corner + 8, 1);
        }

        for (int i = 0; i < pictures.Length; i++)
        {
            bool isMain = shader.Pictures[i] == "picture";
            kept[i] = isMain ? null : ShaderValue.Find(given, shader.Pictures[i])?.Picture is { } more ? brush.ShaderOf(more) : Brush.Clear;
            brush.Note(kept[i]);
            nint shown = kept[i]?.Handle ?? picture;
            (isChanged, pictures[i]) = (isChanged || pictures[i] != shown, shown);
        }

        brush.Note(shader);
        foreach (float number in numbers)
        {
            brush.Note(number);
        }

        if (isChanged)
        {
            Free();
            nint data = sk_data_new_with_copy(numbers, numbers.Length * sizeof(float));
            result = sk_runtimeeffect_make_shader(shader.Effect.Handle, data, pictures, pictures.Length, 0);
            sk_data_unref(data);
        }

        return result;
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    [DllImport(Skia)]
    private static extern void sk_paint_set_shader(nint paint, nint shader);

    [DllImport(Skia)]
    private static extern nint sk_data_new_with_copy(float[] numbers, nint size);

    [DllImport(Skia)]
    private static extern void sk_data_unref(nint data);

    [DllImport(Skia)]
    private static extern nint sk_runtimeeffect_make_shader(nint effect, nint data, nint[] children, nint count, nint matrix);

    [DllImport(Skia)]
    private static extern void sk_shader_unref(nint shader);

    private void Free()
    {
        if (result != 0)
        {
            sk_shader_unref(result);
            result = 0;
        }
    }
}
