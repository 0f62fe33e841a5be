namespace Platform.Sounds;

/// <summary>What a layer is made of.</summary>
internal enum Source
{
    Wave,
    Noise,
    Crackle,
    Pluck,
}

/// <summary>One line of a recipe: a single tone or noise with its pitch, envelope, wobble and filter.</summary>
internal sealed class Layer
{
    /// <summary>Fades reach -60 dB in their time: e to the power of -6.9.</summary>
    public const float FadeRate = 6.9f;

    private static readonly Dictionary<string, float[]> Vowels = new()
    {
        ["a"] = [850, 1300, 2900],
        ["e"] = [480, 1900, 2800],
        ["i"] = [320, 2400, 3200],
        ["o"] = [500, 900, 2700],
        ["u"] = [340, 720, 2500],
    };

    private (float Rate, float Depth, float FadeIn) vibrato;
    private (float Rate, float Depth) tremolo;
    private float attack = 0.002f;
    private float decay;
    private float sustain;
    private float release;
    private float travel;

    public Layer(string line)
    {
        var words = new Words(line);
        string source = words.Take();
        Source = source switch
        {
            "noise" => Source.Noise,
            "crackle" => Source.Crackle,
            "pluck" => Source.Pluck,
            _ => Source.Wave,
        };
        Wave = Source == Source.Wave ? Wavetable.Parse(source) : Wavetable.Sine;
        Pitch = new Glide(words.IsValueNext ? words.Take() : "x1");
        while (words.AreLeft)
        {
            Read(words.Take(), words);
        }

        bool fadesAlone = decay > 0 && sustain == 0;
        if (release == 0 && !fadesAlone)
        {
            release = 0.06f;
        }
    }

    public Source Source { get; }
    public Wavetable Wave { get; }
    public Glide Pitch { get; }
    public float Delay { get; private set; }
    public float Gain { get; private set; } = 1;
    public float Pan { get; private set; }

    /// <summary>How long the tone is held, in seconds; 0 takes the length of the note.</summary>
    public float Length { get; private set; }
    public (float Ratio, float Index, float Decay) Modulation { get; private set; }
    public (int Count, float Gap, float Scatter) Times { get; private set; } = (1, 0, 0);
    public FilterKind Filter { get; private set; }

    /// <summary>The frequencies of the filters, which work side by side: none, one, or three for a vowel.</summary>
    public Glide[] Bands { get; private set; } = [];
    public float Sharpness { get; private set; }

    public static bool IsSource(string word) =>
        word is "noise" or "crackle" or "pluck" or "sine" or "triangle" or "saw" or "square" or "pulse" || word.Contains(',');

    /// <summary>The loudness at a time, for a tone that is held for the given length.</summary>
    public float EnvelopeAt(float time, float length)
    {
        float level = MathF.Min(1, time / attack);
        if (decay > 0 && time > attack)
        {
            level = sustain + ((1 - sustain) * MathF.Exp((attack - time) * FadeRate / decay));
        }

        return release > 0 && time > length ? level * MathF.Exp((length - time) * FadeRate / release) : level;
    }

    /// <summary>The factor by which vibrato bends the pitch.</summary>
    public float VibratoAt(float time) => vibrato.Depth == 0
        ? 1
        : MathF.Pow(2, vibrato.Depth / 12 * MathF.Sin(MathF.Tau * vibrato.Rate * time) * MathF.Min(1, time / (vibrato.FadeIn + 0.001f)));

    /// <summary>The factor by which tremolo lowers the loudness.</summary>
    public float TremoloAt(float time) => tremolo.Depth == 0
        ? 1
        : 1 - (tremolo.Depth * (0.5f - (0.5f * MathF.Cos(MathF.Tau * tremolo.Rate * time))));

    /// <summary>How long pitch and filter travel in a tone of the given length.</summary>
    public float TravelFor(float length) => travel > 0 ? travel : Length > 0 ? Length : MathF.Max(decay, length);

    /// <summary>Whether a tone that has become this soft will stay so.</summary>
    public bool IsOver(float time, float envelope) => time > attack && envelope < 0.001f;

    private void Read(string setting, Words words)
    {
        switch (setting)
        {
            case "at": Delay = words.TakeNumber(); break;
            case "for": Length = words.TakeNumber(); break;
            case "over": travel = words.TakeNumber(); break;
            case "attack": attack = words.TakeNumber(); break;
            case "decay": decay = words.TakeNumber(); break;
            case "sustain": sustain = words.TakeNumber(); break;
            case "release": release = words.TakeNumber(); break;
            case "gain": Gain = words.TakeGain(); break;
            case "pan": Pan = words.TakeNumber(); break;
            case "vibrato": vibrato = (words.TakeNumber(), words.TakeNumber(), words.TakeNumber(0)); break;
            case "tremolo": tremolo = (words.TakeNumber(), words.TakeNumber()); break;
            case "fm": Modulation = (words.TakeNumber(), words.TakeNumber(), words.TakeNumber(0)); break;
            case "times": Times = ((int)words.TakeNumber(), words.TakeNumber(), words.TakeNumber(0)); break;
            case "low": SetFilter(FilterKind.Low, words, 0.7f); break;
            case "high": SetFilter(FilterKind.High, words, 0.7f); break;
            case "band": SetFilter(FilterKind.Band, words, 2); break;
            case "vowel": SetVowel(words.Take()); break;
            default: throw new FormatException($"unknown setting \"{setting}\"");
        }
    }

    private void SetFilter(FilterKind kind, Words words, float sharpness)
    {
        Filter = kind;
        Bands = [new Glide(words.Take())];
        Sharpness = words.TakeNumber(sharpness);
    }

    private void SetVowel(string text)
    {
        float[][] vowels = Array.ConvertAll(text.Split('>'), vowel =>
            Vowels.GetValueOrDefault(vowel) ?? throw new FormatException($"\"{vowel}\" is not one of a, e, i, o, u"));
        Filter = FilterKind.Band;
        Bands = [.. Enumerable.Range(0, 3).Select(band => new Glide(Array.ConvertAll(vowels, vowel => vowel[band])))];
        Sharpness = 3.5f;
    }
}
