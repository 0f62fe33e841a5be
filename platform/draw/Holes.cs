using SkiaSharp;

namespace Platform.Draw;

/// <summary>The ragged patches in which things dissolve: a tile without seams, in steps from no holes to nothing else.
/// Stamping it is several times as fast as a shader, where there is no graphics card.</summary>
internal static class Holes
{
    /// <summary>The side of the tile, in pixels of the art.</summary>
    public const int Size = 480;
    public const int Steps = 56;

    /// <summary>The bright rim is where the holes will be so many steps later.</summary>
    public const int Rim = 3;

    /// <summary>Both sizes of patches fit into the tile.</summary>
    private const int Large = 48, Small = 16;

    private static readonly byte[] Cloud = MakeCloud();
    private static readonly SKImage?[] Tiles = new SKImage?[Steps + Rim + 1];

    public static SKImage At(int step) => Tiles[step] ??= Cut(step);

    private static SKImage Cut(int step)
    {
        float level = 1 - (1.05f * step / Steps);
        byte[] alphas = [.. Enumerable.Range(0, 256).Select(height => (byte)(255 * Math.Clamp(20 * ((height / 255f) - level), 0, 1)))];
        using SKBitmap tile = new(Size, Size, SKColorType.Alpha8, SKAlphaType.Premul);
        Span<byte> pixels = tile.GetPixelSpan();
        for (int i = 0; i < Cloud.Length; i++)
        {
            pixels[i] = alphas[Cloud[i]];
        }

        tile.SetImmutable();
        return SKImage.FromBitmap(tile);
    }

    private static byte[] MakeCloud()
    {
        Random chance = new(1);
        float[] corners = [.. Enumerable.Range(0, Size / Small * (Size / Small)).Select(_ => chance.NextSingle())];
        byte[] cloud = new byte[Size * Size];
        for (int i = 0; i < cloud.Length; i++)
        {
            cloud[i] = (byte)((191 * Patches(corners, i % Size, i / Size, Large)) + (64 * Patches(corners, i % Size, i / Size, Small)));
        }

        return cloud;
    }

    /// <summary>Blends softly between the values at the corners of a cell.</summary>
    private static float Patches(float[] corners, int x, int y, int size)
    {
        static float Ease(float share) => share * share * (3 - (2 * share));
        int cells = Size / size;
        float Corner(int right, int down) => corners[(((y / size) + down) % cells * cells) + (((x / size) + right) % cells)];
        float across = Ease((float)(x % size) / size);
        return float.Lerp(float.Lerp(Corner(0, 0), Corner(1, 0), across), float.Lerp(Corner(0, 1), Corner(1, 1), across), Ease((float)(y % size) / size));
    }
}
