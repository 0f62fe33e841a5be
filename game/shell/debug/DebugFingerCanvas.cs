namespace Tamsel;

/// <summary>A canvas that shows where the finger is, for films of the game.</summary>
public sealed class DebugFingerCanvas : SceneComponent
{
    /// <summary>Its picture, anchored to the lower left corner.</summary>
    public SceneObject? finger;

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        finger!.Active = input.IsTouching;
        finger.Transform.Area.AnchoredPosition = input.ViewportPosition() * Transform.Area.Size;
    }
}
