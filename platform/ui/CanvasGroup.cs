using System.Numerics;
using Platform.Scene;

namespace Platform.UI;

/// <summary>Fades an object with all below it, and switches all controls in it at once.</summary>
public sealed class CanvasGroup : SceneComponent
{
    public float Alpha = 1;

    /// <summary>Whether buttons in it can be pressed.</summary>
    public bool Interactable = true;

    /// <summary>Whether fingers touch it; otherwise they touch what lies behind it.</summary>
    public bool BlocksTouches = true;

    internal bool IsTouchable => !Enabled || (BlocksTouches && Alpha > 0);

    protected override void EnableStep() => Show(Alpha);

    protected internal override void LateFrameStep() => Show(Alpha);

    protected override void DisableStep() => Show(1);

    private void Show(float alpha) =>
        Transform.SetPose(this, Pose.Rest with { Color = new Vector4(1, 1, 1, Math.Clamp(alpha, 0, 1)) });
}
