namespace Tamsel;

/// <summary>Lets the player enlarge a thing by spreading two fingers.</summary>
public sealed class PinchZoomObjectHandler : SceneComponent
{
    /// <summary>Its smallest and largest scale.</summary>
    public Vector2 scaleMinMax = new(1, 2);

    /// <summary>By how much it grows when the fingers move apart by the height of the screen.</summary>
    public float scaleFactor = 1;

    public bool IsActive { get; set; } = true;

    protected override void FrameStep()
    {
        if (IsActive)
        {
            float scale = Transform.LocalScale.X + (InputManager.Instance.PinchLen() * scaleFactor);
            Transform.LocalScale = new Vector3(Math.Clamp(scale, scaleMinMax.X, scaleMinMax.Y));
        }
    }
}
