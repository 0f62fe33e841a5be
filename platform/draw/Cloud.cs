using SkiaSharp;

namespace Platform.Draw;

/// <summary>An endless cloudy pattern for shaders. Looking it up is several times as fast as working it out for every pixel.</summary>
internal static class Cloud
{
    /// <summary>In pixels of the art. Both sizes of patches fit into the tile, so it has no seams.</summary>
    private const int Large = 48, Small = 16, Tile = 480;

    public static SKShader Pattern { get; } = Make();

    private static SKShader Make()
    {
        Random chance = new(1);
        float[] corners = [.. Enumerable.Range(0, Tile / Small * (Tile / Small)).Select(_ => chance.NextSingle())];
        byte[] pixels = new byte[Tile * Tile * 4]; // a processor fetches whole colours faster than single bytes
        for (int i = 0; i < Tile * Tile; i++)
        {
            pixels[(i * 4) + 3] = (byte)((191 * Patches(corners, i % Tile, i / Tile, Large)) + (64 * Patches(corners, i % Tile, i / Tile, Small)));
        }

        using SKImage image = SKImage.FromPixelCopy(new SKImageInfo(Tile, Tile), pixels);
        return image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat);
    }

    /// <summary>Blends softly between the values at the corners of a cell.</summary>
    private static float Patches(float[] corners, int x, int y, int size)
    {
        int cells = Tile / size;
        float At(int right, int down) => corners[(((y / size) + down) % cells * cells) + (((x / size) + right) % cells)];
        float Ease(int pixel) => (float)(pixel % size) / size is var share ? share * share * (3 - (2 * share)) : 0;
        return float.Lerp(float.Lerp(At(0, 0), At(1, 0), Ease(x)), float.Lerp(At(0, 1), At(1, 1), Ease(x)), Ease(y));
    }
}
