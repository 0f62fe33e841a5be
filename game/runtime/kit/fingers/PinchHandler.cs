namespace Tamsel;

/// <summary>What levels build on that do something of their own with two fingers.</summary>
public abstract class PinchHandler : SceneComponent
{
    /// <summary>By how much the fingers have spread in this frame.</summary>
    protected float HandlePinch() => InputManager.Instance.PinchLen();
}
