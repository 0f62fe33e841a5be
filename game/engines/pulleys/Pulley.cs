namespace Tamsel;

/// <summary>Two <see cref="PulleyTable"/>s on one rope: the heavier one sinks and the lighter one rises. In the scene each table is the child of an
/// object at its wheel, and what it weighs is a <see cref="WeightObject"/> on the physics layer "Unit".</summary>
public sealed class Pulley : SceneComponent
{
    public PulleyTable tableL = null!;
    public PulleyTable tableR = null!;

    /// <summary>The least and the greatest depth at which a table hangs below its wheel.</summary>
    public Vector2 lineRange;

    /// <summary>The difference of weight that pulls a table all the way down.</summary>
    public float MaxPullWeight = 3;

    /// <summary>Whether the ratio of the weights counts in place of their difference: twice the weight pulls a table all the way down.</summary>
    public bool UseMultiplBalance;

    /// <summary>In units a second.</summary>
    public float speed = 10;

    /// <summary>Whether the tables stay where they are, whatever lies on them.</summary>
    public bool IsFreezing { get; set; }

    /// <param name="forceMove">Whether the tables jump to their places.</param>
    public void UpdateWeight(bool forceMove)
    {
        (int left, int right) = (tableL.CurrentWeight, tableR.CurrentWeight);
        float leftShare = 0.5f + (Math.Sign(left - right) * 0.5f * Math.Clamp(Pull(Math.Max(left, right), Math.Min(left, right)), 0, 1));
        Move(tableL, leftShare, forceMove);
        Move(tableR, 1 - leftShare, forceMove);
    }

    protected override void StartStep()
    {
        tableL.CheckWeight();
        tableR.CheckWeight();
        UpdateWeight(forceMove: true);
    }

    protected override void FixedStep()
    {
        if (!IsFreezing)
        {
            UpdateWeight(forceMove: false);
        }
    }

    /// <summary>How far the heavier table is pulled down: 0 is the middle, 1 and more is the end.</summary>
    private float Pull(float heavier, float lighter) =>
        !UseMultiplBalance ? (heavier - lighter) / MaxPullWeight : lighter < 1 ? 1 : (heavier / lighter) - 1;

    private void Move(PulleyTable table, float share, bool forceMove)
    {
        float target = float.Lerp(lineRange.X, lineRange.Y, share);
        float step = speed * World.FrameTime;
        if (forceMove || table.CurrentY != target)
        {
            table.SetPos(forceMove ? target : Math.Clamp(target, table.CurrentY - step, table.CurrentY + step));
        }
    }
}
