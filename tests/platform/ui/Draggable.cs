/*
 * Adds each drag call to the list of strings that the World owns, the same list Witness writes to,
 * so a test sees both in one order.
 */
using Platform.Scene;
using Platform.UI;

namespace Tests;

/// <summary>A control that writes down how it is dragged.</summary>
public sealed class Draggable : SceneComponent, IDragHandler
{
    void IDragHandler.OnBeginDrag(PointerEvent touch) => Note("begins");

    void IDragHandler.OnDrag(PointerEvent touch) => Note($"moves {touch.Delta.X} {touch.Delta.Y}");

    void IDragHandler.OnEndDrag(PointerEvent touch) => Note($"ends {touch.Delta.X} {touch.Delta.Y}");

    private void Note(string what) => World.Own<List<string>>().Add($"{Object} {what}");
}
