namespace Tamsel;

/// <summary>The settings icon of the stage map, which turns out to be a gear. Beside its place it stays where it was dropped.</summary>
public sealed class Level328DraggingGear : SceneComponent, IDragHandler
{
    /// <summary>How near its place it must be dropped, in pixels of the screen's canvas.</summary>
    private const float snapDetectLen = 80;

    private Level328MapImage mapImage = null!;

    public void Init(Level328MapImage mapImage, StageMap stageMap)
    {
        this.mapImage = mapImage;
        Transform.Position = stageMap.SettingIcon.Transform.Position;
        stageMap.SettingIcon.Active = false;
    }

    public void OnDrag(PointerEvent touch)
    {
        Vector3 scale = Object.Parent!.Transform.Scale;
        Transform.Area.AnchoredPosition += touch.Delta / new Vector2(scale.X, scale.Y);
    }

    public void OnEndDrag(PointerEvent touch)
    {
        if (Vector3.Distance(Transform.Position, mapImage.gearAdded.Transform.Position) <= snapDetectLen)
        {
            mapImage.Complete();
            Object.Active = false;
        }
    }
}
