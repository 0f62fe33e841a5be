using System.Numerics;
using Platform.Draw;
using Platform.Scene;

namespace Platform.UI;

/// <summary>Puts everything that is shown directly below it in order.</summary>
public abstract class LayoutGroup : SceneComponent
{
    /// <summary>The free room at the left, right, top and bottom.</summary>
    public Vector4 Padding;

    /// <summary>Where it all lies in the rectangle of the group.</summary>
    public Anchor Align = Anchor.TopLeft;

    /// <summary>Whether the group becomes as large as what it holds.</summary>
    public bool Fit;

    private readonly List<SceneObject> shown = [];
    private readonly List<Vector2> places = [];

    /// <summary>Happens by itself at the end of each frame.</summary>
    public void Arrange()
    {
        shown.Clear();
        places.Clear();
        foreach (SceneObject child in Object.ChildList)
        {
            if (child.Active)
            {
                shown.Add(child);
            }
        }

        Vector2 needed = Lay(shown, places);
        Vector2 padding = new(Padding.X + Padding.Y, Padding.Z + Padding.W);
        if (Fit)
        {
            Transform.Area.SizeDelta = needed + padding;
        }

        Vector2 align = Align.Point();
        Vector2 free = Transform.Area.Size - padding - needed;
        Vector2 corner = new(Padding.X + (free.X * align.X), Padding.Z + (free.Y * (1 - align.Y)));
        for (int i = 0; i < shown.Count; i++)
        {
            Area area = shown[i].Transform.Area;
            area.Anchor(Anchor.TopLeft);
            area.AnchoredPosition = (corner + places[i]) * new Vector2(1, -1);
        }
    }

    protected internal override void LateFrameStep() => Arrange();

    protected override void StartStep() => Arrange();

    /// <summary>Finds the place of each thing, from the upper left corner with y downwards, and tells how much room all of them take.</summary>
    protected abstract Vector2 Lay(List<SceneObject> things, List<Vector2> places);

    /// <summary>The room that a thing takes, from its place. A text without a rectangle takes what it is written on.</summary>
    private protected static Box BoxOf(SceneObject thing)
    {
        Box box = thing.Transform.Area.Box;
        box = box.Size == Vector2.Zero && thing.Get<Label>() is { Text: not "" } label ? label.Ink : box;
        Vector2 scale = new(thing.Transform.LocalScale.X, thing.Transform.LocalScale.Y);
        return new Box(box.Min * scale, box.Max * scale);
    }
}
