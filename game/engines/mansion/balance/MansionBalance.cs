namespace Tamsel;

/// <summary>A pair of scales that tilts towards the heavier plate, and lights its lamp when both carry the same. The template BalanceScales has
/// it wired; the <see cref="MansionBalanceWeight"/>s lie beside it, under the same parent. It announces "Balanced".</summary>
public sealed class MansionBalance : SceneComponent
{
    public SceneObject plateR = null!;
    public SceneObject plateL = null!;

    /// <summary>Their local y is the height at which weights stand on each plate.</summary>
    public SceneObject plateRCenterPos = null!;
    public SceneObject plateLCenterPos = null!;
    public BoxCollider colR = null!;
    public BoxCollider colL = null!;
    public SceneObject arm = null!;

    /// <summary>The ends of the arm, from which the plates hang.</summary>
    public SceneObject positionR = null!;
    public SceneObject positionL = null!;

    /// <summary>From one weight on a plate to the next, while the row is no wider than <see cref="MaxPlateLength"/>.</summary>
    public float WeightMargin;
    public float MaxPlateLength;
    public SceneObject headOn = null!;

    /// <summary>The largest tilt in degrees, reached at a difference of <see cref="MaxWeight"/>.</summary>
    public float MaxRotZ = 30;
    public int MaxWeight = 17;

    private const float TurnRate = 3;
    private const float LevelTolerance = 0.005f;
    private const int OrdersPerWeight = 3;

    public List<MansionBalanceWeight> WeightsR { get; } = [];

    public List<MansionBalanceWeight> WeightsL { get; } = [];

    /// <summary>The right total less the left one.</summary>
    public int diff { get; private set; }

    public float targetRot { get; private set; }

    /// <summary>Returns false if it stands on that plate already.</summary>
    public bool SetOnPlate(MansionBalanceWeight weight, bool isR)
    {
        List<MansionBalanceWeight> weights = isR ? WeightsR : WeightsL;
        if (weights.Contains(weight))
        {
            return false;
        }

        weights.Add(weight);
        SetOrder(isR);
        SoundManager.Instance.PlaySE("Switch2");
        GameController.Instance.VibrationPop();
        return true;
    }

    /// <summary>Takes a weight off its plate, if it is on one.</summary>
    public void BlockMoved(MansionBalanceWeight weight)
    {
        bool isR = WeightsR.Remove(weight);
        if (isR || WeightsL.Remove(weight))
        {
            weight.Object.Parent = Object.Parent;
            SetOrder(isR);
        }
    }

    protected override void StartStep()
    {
        SetOrder(isR: true);
        SetOrder(isR: false);
    }

    protected override void FrameStep()
    {
        Quaternion target = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(targetRot));
        Quaternion tilt = Quaternion.Lerp(arm.Transform.LocalRotation, target, MathF.Min(TurnRate * World.FrameTime, 1));
        arm.Transform.LocalRotation = tilt;
        bool isBalanced = diff == 0 && WeightsR.Count > 0 && MathF.Abs(tilt.Z) <= LevelTolerance;
        if (isBalanced && !headOn.Active)
        {
            SoundManager.Instance.PlaySE("SwitchOn");
            if (GameController.Instance.level is { disableInput: false } level)
            {
                level.Announce("Balanced");
            }
        }

        headOn.Active = isBalanced;
        plateR.Transform.Position = positionR.Transform.Position;
        plateL.Transform.Position = positionL.Transform.Position;
    }

    private void SetOrder(bool isR)
    {
        (List<MansionBalanceWeight> weights, SceneObject plate, SceneObject centre) =
            isR ? (WeightsR, plateR, plateRCenterPos) : (WeightsL, plateL, plateLCenterPos);
        int gaps = Math.Max(weights.Count - 1, 0);
        float spacing = WeightMargin * gaps > MaxPlateLength ? MaxPlateLength / gaps : WeightMargin;
        for (int i = 0; i < weights.Count; i++)
        {
            weights[i].Object.Parent = plate;
            weights[i].Transform.LocalPosition = new Vector3((i - (gaps / 2f)) * spacing, centre.Transform.LocalPosition.Y, 0);
            GameController.Instance.SortSprites(weights[i].Object, i * OrdersPerWeight);
        }

        CheckBalance();
    }

    private void CheckBalance()
    {
        diff = WeightsR.Sum(weight => weight.Weight) - WeightsL.Sum(weight => weight.Weight);
        targetRot = -MaxRotZ * Math.Clamp(diff, -MaxWeight, MaxWeight) / MaxWeight;
    }
}
