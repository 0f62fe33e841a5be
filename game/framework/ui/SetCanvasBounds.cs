/*
 * Stretches its area's anchors over the device's safe area on creation, and can put the former
 * anchors back.
 */
namespace Quorvik.UI;

/// <summary>Keeps a panel where no notch or rounded corner covers the screen.</summary>
public sealed class SetCanvasBounds : SceneComponent
{
    private Vector2 _anchorMin;
    private Vector2 _anchorMax;

    public void ApplySafeArea()
    {
        Box safe = World.Device.SafeArea;
        (Transform.Area.AnchorMin, Transform.Area.AnchorMax) = (safe.Min, safe.Max);
    }

    public void RemoveSafeArea() => (Transform.Area.AnchorMin, Transform.Area.AnchorMax) = (_anchorMin, _anchorMax);

    protected override void CreateStep()
    {
        (_anchorMin, _anchorMax) = (Transform.Area.AnchorMin, Transform.Area.AnchorMax);
        // Only after the anchors are saved, or RemoveSafeArea would bring back the safe area.
        ApplySafeArea();
    }
}
