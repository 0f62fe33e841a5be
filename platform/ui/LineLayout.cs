/*
 * Lines things up in two passes: the first finds the largest size across the line, the second
 * places each thing by it and adds up the length.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Scene;

namespace Platform.UI;

/// <summary>One thing after the other, each in its own size.</summary>
public abstract class LineLayout(bool isVertical) : LayoutGroup
{
    public float Spacing;

    protected override Vector2 Lay(List<SceneObject> things, List<Vector2> places)
    {
        float width = 0;
        foreach (SceneObject thing in things)
        {
            Vector2 size = BoxOf(thing).Size;
            width = MathF.Max(width, isVertical ? size.X : size.Y);
        }

        float length = 0;
        foreach (SceneObject thing in things)
        {
            Box box = BoxOf(thing);
            Vector2 free = (new Vector2(width) - box.Size) * (isVertical ? Align.Point().X : 1 - Align.Point().Y);
            // A place is where the thing's own origin goes, not its corner: a box from -20 to 20
            // across has it 20 after its left edge.
            places.Add((isVertical ? new Vector2(free.X, length) : new Vector2(length, free.Y)) + new Vector2(-box.Min.X, box.Max.Y));
            length += (isVertical ? box.Size.Y : box.Size.X) + Spacing;
        }

        // Takes off the gap after the last thing: 50 + 10 + 50 + 10 becomes 110. With no things, a
        // Spacing of 10 would give -10 without the Max.
        length = MathF.Max(0, length - Spacing);
        return isVertical ? new Vector2(width, length) : new Vector2(length, width);
    }
}
