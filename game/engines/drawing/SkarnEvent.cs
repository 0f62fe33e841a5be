namespace Tracewell;

/// <summary>What the drawing manager tells its listeners.</summary>
public enum SkarnEvent
{
    OnUpdate,
    OnPointerDown,
    OnPointer,
    OnPointerUp,
}
