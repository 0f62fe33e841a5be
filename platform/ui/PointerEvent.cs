using System.Numerics;
using Platform.Scene;

namespace Platform.UI;

/// <summary>What one finger does to the controls. All places are pixels of the screen.</summary>
public sealed class PointerEvent
{
    public int Finger { get; internal init; }

    public Vector2 Position { get; internal set; }

    /// <summary>The way since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where the finger came down.</summary>
    public Vector2 Start { get; internal init; }

    /// <summary>The control the finger is over.</summary>
    internal SceneObject? Over { get; set; }

    /// <summary>The control it came down on, as long as a click can come of it.</summary>
    internal SceneObject? Pressed { get; set; }

    /// <summary>What it drags, or would if it moved.</summary>
    internal SceneObject? Dragged { get; init; }

    internal bool IsDragging { get; set; }
}
