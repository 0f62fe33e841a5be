namespace Platform.UI;

/// <summary>A component on a canvas that fingers touch. The nearest object around the touched one that has such components gets it.</summary>
public interface IPointerHandler
{
    void OnPointerDown(PointerEvent touch)
    {
    }

    /// <summary>The finger that came down here has left the screen, wherever it is, or drags something else now.</summary>
    void OnPointerUp(PointerEvent touch)
    {
    }

    void OnPointerClick(PointerEvent touch)
    {
    }

    /// <summary>A finger comes over the control, also one that was put down elsewhere.</summary>
    void OnPointerEnter(PointerEvent touch)
    {
    }

    void OnPointerExit(PointerEvent touch)
    {
    }
}
