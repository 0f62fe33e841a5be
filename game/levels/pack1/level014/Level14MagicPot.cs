using Quorvik.Module;

namespace Tamsel;

/// <summary>The big pot. Two colours fit into it; covered and shaken well, they meet halfway on the wheel of colours.</summary>
public sealed class Level14MagicPot : Unit
{
    /// <summary>The seconds of one pouring.</summary>
    private const float DropTime = 1;

    /// <summary>The seconds in which a mixture parts again when the lid is off.</summary>
    private const float SettleTime = 1;

    /// <summary>How much of the pot a colour fills.</summary>
    private const float Share = 0.5f;

    public GyroController gyroController = null!;
    public SpriteRenderer liquid = null!;

    /// <summary>What runs between two pots while one of them is filled.</summary>
    public SpriteRenderer stream = null!;

    /// <summary>Where small pots are held over it.</summary>
    public Transform mouth = null!;
    public ClipPlayer mageAnimation = null!;

    /// <summary>The colour that the mage wants.</summary>
    public int AnswerColorSetId = 7;

    /// <summary>Whether what was mixed can never be parted again.</summary>
    public bool EnableBackMixedColor;
    public int targetShakeCount = 10;

    private readonly List<ColorSet> colorSets = [];
    private float maxStrength;
    private int shakeCount;
    private bool enableShake;
    private bool isShakeReset;

    public bool IsCapped { get; private set; }

    /// <summary>Whether shaking it more changes nothing.</summary>
    public bool IsMixed { get; private set; }

    /// <summary>How far the colours are mixed. It falls slowly, so that one sees them part.</summary>
    private float Strength => Math.Clamp((float)shakeCount / targetShakeCount, 0, 1) * maxStrength;

    private ColorSet Mix => ColorController.Instance.MixedColor(colorSets[0], colorSets[1]);

    public override void Init(Level level)
    {
        base.Init(level);
        maxStrength = liquid["_MaxStrength"];
    }

    /// <summary>A small pot is put down on it: a full one is poured in, an empty one takes the last colour out again.</summary>
    public void Dropped(Level14MagicPotS small)
    {
        if (IsCapped || (small.IsEmpty ? !small.Takes(colorSets[^1]) : colorSets.Count == 2))
        {
            SoundManager.Instance.PlaySE("Denied");
        }
        else
        {
            StartRoutine(CoAddLiquid(small, add: !small.IsEmpty));
        }
    }

    /// <summary>Puts the lid on or takes it off.</summary>
    public void SetCap(bool on)
    {
        IsCapped = on;
        CheckStartShaking();
    }

    /// <summary>What was shaken settles again.</summary>
    public void ResetShaking()
    {
        shakeCount = 0;
        enableShake = false;
    }

    protected override void FrameStep()
    {
        liquid["_Strength"] = MathF.Max(Strength, liquid["_Strength"] - (maxStrength * World.FrameTime / SettleTime));
        bool isShake = gyroController.UpdateShakeCount(isShakeReset);
        isShakeReset = false;
        if (!isShake || level.disableInput)
        {
            return;
        }

        if (!enableShake || IsMixed)
        {
            PlayAnimIfAny(IsCapped || colorSets.Count == 0 ? "Shake" : "Spill");
            return;
        }

        shakeCount++;
        liquid["_Strength"] = MathF.Max(Strength, liquid["_Strength"]);
        PlayAnim("Shake");
        if (shakeCount >= targetShakeCount)
        {
            EndMixing();
        }
    }

    private void EndMixing()
    {
        IsMixed = true;
        GameController.Instance.SoundAndVibration("PickItem", Vibration.Mode.Nope);
        ColorSet mix = Mix;
        if (EnableBackMixedColor)
        {
            colorSets[0] = colorSets[1] = mix;
            ShowColors();
            ResetShaking();
            liquid["_Strength"] = 0;
        }

        if (mix.id == AnswerColorSetId)
        {
            StartRoutine(CoComplete());
        }
        else
        {
            GameController.Instance.PlayAnimation(mageAnimation, "Refuse");
        }
    }

    /// <summary>The level is won when the mixture has done its work.</summary>
    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        GameController.Instance.PlayAnimation(mageAnimation, "Complete");
        while (mageAnimation.ProgressOf("Complete") < 1)
        {
            yield return null;
        }

        LevelComplete();
    }

    private IEnumerator CoAddLiquid(Level14MagicPotS small, bool add)
    {
        ResetShaking();
        GameController.Instance.SoundAndVibration("Water", Vibration.Mode.Nope);
        if (add)
        {
            colorSets.Add(small.colorSet);
            small.IsEmpty = true;
            ShowColors();
        }
        else
        {
            small.SetColorSet(colorSets[^1]);
        }

        level.SetInputState(false);
        small.Transform.Position = mouth.Position;
        small.PlayAnim("Pour"); // what is taken out runs back up
        stream.Color = small.colorSet.color;
        stream.Object.Active = true;
        float startVolume = liquid["_Volume"];
        for (float t = 0; t < DropTime;)
        {
            t += World.FrameTime;
            small.ChangeLiquidVolume(add ? 1 - t : t);
            liquid["_Volume"] = Math.Clamp(startVolume + (add ? Share * t : -Share * t), 0, 1);
            yield return null;
        }

        stream.Object.Active = false;
        small.BackToDefaultPosition();
        if (!add)
        {
            colorSets.RemoveAt(colorSets.Count - 1);
            small.IsEmpty = false;
            ShowColors();
            GameController.Instance.PlayAnimation(mageAnimation, "Default"); // nobody needs to be told any more
        }

        CheckStartShaking();
        level.SetInputState(true);
    }

    /// <summary>Only two colours under a lid can be shaken, and two equal ones need not be.</summary>
    private void CheckStartShaking()
    {
        isShakeReset = true;
        enableShake = IsCapped && colorSets.Count == 2;
        IsMixed = enableShake && colorSets[0].id == colorSets[1].id;
        if (!enableShake)
        {
            ResetShaking();
            return;
        }

        ColorController wheel = ColorController.Instance;
        liquid.SetColor("_MixColor1", wheel.DivideColor(colorSets[0].color, Mix.color));
        liquid.SetColor("_MixColor2", wheel.DivideColor(colorSets[1].color, Mix.color));
    }

    private void ShowColors()
    {
        for (int i = 0; i < colorSets.Count; i++)
        {
            liquid.SetColor($"_Color{i + 1}", colorSets[i].color);
        }
    }
}
