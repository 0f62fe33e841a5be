namespace Tamsel;

/// <summary>What one tube holds, and the rules of pouring it.</summary>
public sealed class TubeData
{
    /// <summary>The layers of a full tube.</summary>
    public const int NumColor = 4;

    /// <summary>The colour of a layer without liquid.</summary>
    public const int Empty = -1;

    /// <summary>Numbers into the palette, bottom first. The first empty layer ends the liquid.</summary>
    public int[] colors = [Empty, Empty, Empty, Empty];

    public int Volume()
    {
        int volume = 0;
        while (volume < NumColor && colors[volume] >= 0)
        {
            volume++;
        }

        return volume;
    }

    public int TopColor() => Volume() is > 0 and int volume ? colors[volume - 1] : Empty;

    /// <summary>How many layers of the top colour lie on each other.</summary>
    public int TopColorVolume()
    {
        (int volume, int run) = (Volume(), 0);
        while (run < volume && colors[volume - 1 - run] == colors[volume - 1])
        {
            run++;
        }

        return run;
    }

    /// <summary>Returns whether there was room.</summary>
    public bool AddColor(int color) => TrySet(Volume(), color);

    /// <summary>Takes the top layer away, and returns whether there was one.</summary>
    public bool RemoveColor() => TrySet(Volume() - 1, Empty);

    public void FillColor(int color) => Array.Fill(colors, color);

    /// <summary>Whether it is full of one colour.</summary>
    public bool IsOneColor() => TopColorVolume() == NumColor;

    public bool IsSame(TubeData other) => colors.AsSpan().SequenceEqual(other.colors);

    public TubeData Copy() => new() { colors = [.. colors] };

    /// <summary>Exchanges any layer with any of the other tube.</summary>
    public void SwapColorRandom(TubeData other, RandomEx rand)
    {
        (int i, int j) = (rand.Range(0, NumColor), rand.Range(0, NumColor));
        (colors[i], other.colors[j]) = (other.colors[j], colors[i]);
    }

    /// <summary>A colour goes only onto itself or into an empty tube. Whether there is room is another question.</summary>
    public static bool Matches(int poured, int top) => poured != Empty && (top == Empty || top == poured);

    public bool Matches(TubeData target) => Matches(TopColor(), target.TopColor());

    /// <summary>Moves as much of the top colour as the target has room for, and returns the number of layers.</summary>
    public int PourInto(TubeData target)
    {
        (int color, int count) = (TopColor(), Math.Min(TopColorVolume(), NumColor - target.Volume()));
        for (int i = 0; i < count; i++)
        {
            RemoveColor();
            target.AddColor(color);
        }

        return count;
    }

    private bool TrySet(int layer, int color)
    {
        bool isInside = layer is >= 0 and < NumColor;
        if (isInside)
        {
            colors[layer] = color;
        }

        return isInside;
    }
}
