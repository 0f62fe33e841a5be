namespace Tamsel;

/// <summary>The base of level scripts that react to a pinch in their own way.</summary>
public abstract class PinchHandler : SceneComponent
{
    /// <summary>By how much the fingers have spread in this frame.</summary>
    protected float HandlePinch() => InputManager.Instance.PinchLen();
}
