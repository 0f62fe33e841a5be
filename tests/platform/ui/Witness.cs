/*
 * Adds each call about a finger to the list of strings that the World owns, as the name of its
 * object and a word.
 */
using Platform.Scene;
using Platform.UI;

namespace Tests;

/// <summary>A control that writes down what fingers and buttons do to it.</summary>
public sealed class Witness : SceneComponent, IPointerHandler
{
    /// <summary>
    /// Public because scenes call it by name, as in click='Note(clicked)'.
    /// </summary>
    public void Note(string what) => World.Own<List<string>>().Add($"{Object} {what}");

    void IPointerHandler.OnPointerDown(PointerEvent touch) => Note("down");

    void IPointerHandler.OnPointerUp(PointerEvent touch) => Note("up");

    void IPointerHandler.OnPointerClick(PointerEvent touch) => Note("click");

    void IPointerHandler.OnPointerEnter(PointerEvent touch) => Note("in");

    void IPointerHandler.OnPointerExit(PointerEvent touch) => Note("out");
}
