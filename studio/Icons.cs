/*
 * Renders the scene "Icon" once for each size and packs the encoded pictures into Icon.ico and
 * Icon.icns, in the folder that the first argument names. Write lays out both containers by hand,
 * Chunk builds the blocks of the second, and Draw makes the pictures. The folder must exist
 * already, because creating a file does not create it.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Text;
using Platform.Resources;
using Platform.Scene;
using SkiaSharp;

namespace Studio;

/// <summary>Draws the sign of the game on a tile, as Windows and macOS want it: a list of PNG pictures in several sizes.</summary>
internal static class Icons
{
    private static readonly int[] WindowsSizes = [16, 32, 48, 256];
    private static readonly (string Kind, int Size)[] MacSizes = [("ic11", 32), ("ic07", 128), ("ic08", 256), ("ic09", 512)];

    public static void Write(Content content, Arguments arguments, Mistakes mistakes)
    {
        byte[][] pictures = Array.ConvertAll(WindowsSizes, size => Draw(content, size));
        using BinaryWriter ico = new(File.Create(Path.Combine(arguments.Names[0], "Icon.ico")));
        ico.Write([0, 0, 1, 0, (byte)pictures.Length, 0]);
        // The header takes 6 bytes and each entry 16, so with four pictures the first starts at
        // 70. Each later start adds the length of the picture before it.
        for (int i = 0, start = 6 + (16 * pictures.Length); i < pictures.Length; start += pictures[i++].Length)
        {
            ico.Write([(byte)WindowsSizes[i], (byte)WindowsSizes[i], 0, 0, 1, 0, 32, 0]); // a side of 256 is written as 0
            ico.Write(pictures[i].Length);
            ico.Write(start);
        }

        // The pictures must follow in the order of their entries, or the starts written above
        // would point to the wrong ones.
        Array.ForEach(pictures, ico.Write);
        File.WriteAllBytes(
            Path.Combine(arguments.Names[0], "Icon.icns"), Chunk("icns", [.. MacSizes.SelectMany(each => Chunk(each.Kind, Draw(content, each.Size)))]));
    }

    private static byte[] Chunk(string kind, byte[] data)
    {
        byte[] length = new byte[sizeof(int)];
        // Big-endian, unlike the numbers in the .ico, and counting the 8 bytes of kind and length:
        // 100 bytes of data give 108.
        BinaryPrimitives.WriteInt32BigEndian(length, 8 + data.Length);
        return [.. Encoding.ASCII.GetBytes(kind), .. length, .. data];
    }

    private static byte[] Draw(Content content, int size)
    {
        content.PixelDensity = 2;
        World world = new(content) { ScreenSize = new Vector2(size) };
        world.Add(content.Load("Icon"));
        world.Frame();
        using SKSurface surface = SKSurface.Create(new SKImageInfo(size, size));
        using SKRoundRect tile = new(SKRect.Inflate(SKRect.Create(size, size), -0.04f * size, -0.04f * size), 0.2f * size);
        using SKPaint rim = new() { Color = new SKColor(0x2A, 0x1B, 0x3D), IsAntialias = true, IsStroke = true, StrokeWidth = 0.035f * size };
        SKCanvas canvas = surface.Canvas;
        canvas.Save();
        canvas.ClipRoundRect(tile, antialias: true);
        canvas.DrawColor(new SKColor(0xC7, 0x2C, 0x48));
        // 0.92 is what two margins of 0.04 leave, so the picture is as wide as the tile; what
        // hangs over its lower edge is clipped.
        canvas.DrawPicture(Stage.Draw(world, zoom: 0.92f), 0.04f * size, 0.09f * size);
        // The clip has to go before the rim is drawn, or it would cut off the outer half of the
        // stroke.
        canvas.Restore();
        canvas.DrawRoundRect(tile, rim);
        using SKImage image = surface.Snapshot();
        return image.Encode().ToArray();
    }
}
