/*
 * Turns interleaved stereo samples into a picture of loudness by pitch and time. Draw gives each
 * row of pixels a pitch through PitchOf and lets DrawRow measure it along the whole sound, then
 * DrawScales adds the marks. DrawScales repeats the logarithmic scale of PitchOf in reverse, so
 * the two must change together.
 */
using System.Numerics;
using Platform.Sounds;
using SkiaSharp;

namespace Studio;

/// <summary>Draws a sound for those who cannot hear it: time to the right, pitch upwards, the louder the darker.</summary>
internal static class Spectrum
{
    private const int Width = 900;
    private const int Height = 400;
    private const int Margin = 40;
    private const float Lowest = 40;
    private const float Highest = 14000;
    private const int Waves = 12; // as many of each pitch are looked at together

    public static void Draw(string path, float[] samples)
    {
        using Picture picture = new(Width + Margin, Height + Margin);
        picture.Canvas.Clear(SKColors.White);
        var pixels = new SKColor[Width * Height];
        // Each row writes to its own slice of the pixels, so the threads need no lock.
        Parallel.For(0, Height, row => DrawRow(pixels.AsSpan(row * Width, Width), PitchOf(row), samples));
        using SKBitmap bitmap = new(Width, Height) { Pixels = pixels };
        picture.Canvas.DrawBitmap(bitmap, Margin, 0, SKSamplingOptions.Default);
        DrawScales(picture.Canvas, samples.Length / 2f / Mixer.SampleRate);
        picture.Save(path);
    }

    /// <summary>
    /// Equal steps are equal ratios: row 0 is 14000, and row 200 is sqrt(40 * 14000), about 748.
    /// </summary>
    private static float PitchOf(int row) => Lowest * MathF.Pow(Highest / Lowest, 1 - ((float)row / Height));

    /// <summary>Looks for one pitch at every moment. Low ones need a longer stretch of sound than high ones.</summary>
    private static void DrawRow(Span<SKColor> row, float pitch, float[] samples)
    {
        float step = MathF.Tau * pitch / Mixer.SampleRate;
        var wave = new Complex[(int)(Waves * MathF.Tau / step)];
        for (int i = 0; i < wave.Length; i++)
        {
            // The weights rise from 0 to 2 and fall again, which softens the ends of the stretch;
            // divided by the length they add up to 1, so long and short waves compare fairly.
            wave[i] = Complex.FromPolarCoordinates((1 - Math.Cos(Math.Tau * i / wave.Length)) / wave.Length, i * step);
        }

        for (int column = 0; column < Width; column++)
        {
            // Centres the stretch on the column. Near the beginning this is negative, and the loop
            // skips what lies outside the sound.
            int start = (int)((column + 0.5f) / Width * samples.Length / 2) - (wave.Length / 2);
            Complex sum = 0;
            for (int i = Math.Max(0, -start); i < wave.Length && start + i < samples.Length / 2; i++)
            {
                sum += wave[i] * (samples[2 * (start + i)] + samples[(2 * (start + i)) + 1]);
            }

            // The tiny addend keeps silence from giving the logarithm of 0. A magnitude of 0.01
            // gives 1.2 - 0.67 = 0.53, a middle grey.
            double loudness = 1.2 + (Math.Log10(sum.Magnitude + 1e-9) / 3); // 60 dB from white to black
            byte light = (byte)(255 * (1 - Math.Clamp(loudness, 0, 1)));
            row[column] = new SKColor(light, light, light);
        }
    }

    private static void DrawScales(SKCanvas canvas, float seconds)
    {
        using SKPaint ink = new() { Color = SKColors.Crimson };
        using SKFont font = new(SKTypeface.Default, 12);
        foreach (int pitch in (int[])[50, 100, 200, 500, 1000, 2000, 5000, 10000])
        {
            float y = Height * (1 - (MathF.Log(pitch / Lowest) / MathF.Log(Highest / Lowest)));
            canvas.DrawLine(Margin - 4, y, Margin, y, ink);
            canvas.DrawText($"{pitch}", 0, y + 4, SKTextAlign.Left, font, ink);
        }

        float tick = seconds > 20 ? 10 : seconds > 3 ? 1 : 0.1f;
        for (float time = 0; time < seconds; time += tick)
        {
            float x = Margin + (time / seconds * Width);
            canvas.DrawLine(x, Height, x, Height + 4, ink);
            canvas.DrawText($"{time:0.#}", x, Height + 16, SKTextAlign.Center, font, ink);
        }
    }
}
