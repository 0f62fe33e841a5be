namespace Quorvik.Engine;

/// <summary>Chance without a seed, and small calculations.</summary>
public static class Util
{
    private static float Value => World.Current.Random.Value;

    /// <summary>If the limits are the wrong way round, the upper one holds.</summary>
    public static int ClampInt(int value, int min, int max) => Math.Min(Math.Max(value, min), max);

    /// <summary>A whole number from 0 up to the last below <paramref name="max"/>.</summary>
    public static int Rand(int max) => Math.Min((int)(Value * max), max - 1);

    /// <summary>Very rarely <paramref name="max"/> itself.</summary>
    public static int Rand(int min, int max) => min + (int)(Value * (max - min));

    public static float RandF(float max) => Value * max;

    public static float RandF(float min, float max) => ((max - min) * Value) + min;

    public static float RandF(Vector2 val) => RandF(val.X, val.Y);

    public static void Shuffle<T>(IList<T> list) => Shuffle(list, (_, max) => Rand(max));

    /// <summary>Minutes and seconds, with hours only where there are some: 1:01:01.</summary>
    public static string TimeString(int time) => (time >= 3600 ? $"{time / 3600}:" : "") + $"{time / 60 % 60:00}:{time % 60:00}";

    /// <summary>The same direction, from <paramref name="start"/> up to less than a full turn above it.</summary>
    public static float RoundAngle360(float angle, float start)
    {
        float rounded = angle - (360 * MathF.Floor((angle - start) / 360));
        return rounded < start + 360 ? rounded : start;
    }

    public static float KmhToMs(float kmh) => kmh * 1000 / 3600;

    public static Color ColorFromRGB(int r, int g, int b) => ColorFromRGBA(r, g, b, 255);

    public static Color ColorFromRGBA(int r, int g, int b, int a) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    public static int GetUnixTimestamp() => (int)DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    /// <summary>The first index counts the rows from the top.</summary>
    public static int[,] RotateClockwise(int[,] g)
    {
        int[,] turned = new int[g.GetLength(1), g.GetLength(0)];
        for (int i = 0; i < g.GetLength(0); i++)
        {
            for (int j = 0; j < g.GetLength(1); j++)
            {
                turned[j, g.GetLength(0) - 1 - i] = g[i, j];
            }
        }

        return turned;
    }

    public static int[,] RotateAnticlockwise(int[,] g) => RotateClockwise(RotateClockwise(RotateClockwise(g)));

    /// <summary>The same for a square whose rows follow each other.</summary>
    public static int[] RotateClockwise(int[] g, int hcnt)
    {
        int[] turned = new int[g.Length];
        for (int i = 0; i < g.Length; i++)
        {
            turned[(i % hcnt * hcnt) + hcnt - 1 - (i / hcnt)] = g[i];
        }

        return turned;
    }

    public static int[] RotateAnticlockwise(int[] g, int hcnt) =>
        RotateClockwise(RotateClockwise(RotateClockwise(g, hcnt), hcnt), hcnt);

    /// <summary>Whether two lines cross. Touching is not crossing.</summary>
    public static bool IsCrossing(Vector2 start1, Vector2 end1, Vector2 start2, Vector2 end2) =>
        IsBetween(start1, end1, start2, end2) && IsBetween(start2, end2, start1, end1);

    public static float Cross(Vector2 a, Vector2 b) => (a.X * b.Y) - (a.Y * b.X);

    /// <summary>Fills the places from the last to the second.</summary>
    internal static void Shuffle<T>(IList<T> list, Func<int, int, int> draw)
    {
        for (int n = list.Count; n > 1; n--)
        {
            int i = draw(0, n);
            (list[i], list[n - 1]) = (list[n - 1], list[i]);
        }
    }

    /// <summary>Whether the two points lie on different sides of a line.</summary>
    private static bool IsBetween(Vector2 start, Vector2 end, Vector2 a, Vector2 b) =>
        Cross(end - start, a - start) * Cross(end - start, b - start) < 0;
}
