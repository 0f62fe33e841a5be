namespace Tamsel;

/// <summary>A mouth that pours water into the room. It pours less when it sees less, and where fingers can hold it shut, also then.</summary>
public sealed class Level20WaterOutlet : Unit
{
    /// <summary>How high the water falls at an empty and at a full room, and where it splashes.</summary>
    public float WaterfallStartScale;
    public float WaterfallEndScale;
    public float splashParticleStartY;
    public float splashParticleEndY;

    /// <summary>What shows the falling water: as high as that falls, as wide as it flows.</summary>
    public Transform WaterfallMask = null!;
    public SceneObject splashParticleTop = null!;
    public SceneObject splashParticleBottom = null!;

    /// <summary>The seconds in which it runs dry when it is held, and in which it recovers.</summary>
    public float HoldAndStopTime = 30;
    public float increaseWaterTime = 3;

    /// <summary>What it looks like when it is frozen.</summary>
    public SceneObject? frozenObject;

    private float defaultWaterfallMaskWidth;
    private bool isHolding;

    /// <summary>How much it pours, from 0 to 1.</summary>
    public float WaterAmount { get; private set; } = 1;

    public bool IsDead { get; private set; }

    public override void Init(Level level)
    {
        base.Init(level);
        defaultWaterfallMaskWidth = WaterfallMask.LocalScale.X;
    }

    /// <param name="t">The share of the full rise.</param>
    public void UpdateView(float t)
    {
        if (!IsDead)
        {
            t = Math.Clamp(t, 0, 1);
            Transform splash = splashParticleBottom.Transform;
            WaterfallMask.LocalScale = WaterfallMask.LocalScale with { Y = float.Lerp(WaterfallStartScale, WaterfallEndScale, t) };
            splash.LocalPosition = splash.LocalPosition with { Y = float.Lerp(splashParticleStartY, splashParticleEndY, t) };
        }
    }

    /// <summary>Tells whether it is dry from now on.</summary>
    public bool SetWaterAmount(float amount)
    {
        if (amount <= 0)
        {
            splashParticleTop.Active = false;
            splashParticleBottom.Active = false;
            IsDead = true;
            PlaySound("Solved");
        }

        WaterAmount = Math.Clamp(amount, 0, 1);
        WaterfallMask.LocalScale = WaterfallMask.LocalScale with { X = WaterAmount * defaultWaterfallMaskWidth };
        return IsDead;
    }

    public void Freeze() => frozenObject?.Active = true;

    public override void StartDrag(Vector3 point, Vector3 offset) => isHolding = true;

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => false;

    public override void EndDrag() => isHolding = false;

    protected override void FrameStep()
    {
        if (interaction != Interaction.Drag || IsDead)
        {
            return;
        }

        if (isHolding)
        {
            SetWaterAmount(WaterAmount - (World.FrameTime / HoldAndStopTime));
        }
        else if (WaterAmount < 1)
        {
            SetWaterAmount(WaterAmount + (World.FrameTime / increaseWaterTime));
        }
    }
}
