namespace Platform.UI;

/// <summary>A component on a canvas that can be dragged.</summary>
public interface IDragHandler
{
    void OnBeginDrag(PointerEvent touch)
    {
    }

    void OnDrag(PointerEvent touch)
    {
    }

    void OnEndDrag(PointerEvent touch)
    {
    }
}
