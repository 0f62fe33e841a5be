using System.Numerics;
using Platform.Draw;
using Platform.Scene;

namespace Platform.UI;

/// <summary>The rectangle of a thing that lies on a canvas. The place of the thing counts from a point of its parent's rectangle, and a
/// rectangle that is anchored to several points stretches between them. Whatever has an area is measured in canvas pixels.</summary>
public sealed class Area
{
    private readonly SceneObject owner;
    private Vector2 anchorMin = UI.Anchor.Center.Point();
    private Vector2 anchorMax = UI.Anchor.Center.Point();
    private Vector2? pivot;
    private Vector2? sizeDelta;

    internal Area(SceneObject owner) => this.owner = owner;

    internal Area(SceneObject owner, Area other)
        : this(owner) =>
        (anchorMin, anchorMax, pivot, sizeDelta) = (other.anchorMin, other.anchorMax, other.pivot, other.sizeDelta);

    /// <summary>Where the lower left corner is anchored in the parent, from 0 to 1.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    /// <summary>Where the upper right corner is anchored in the parent, from 0 to 1.</summary>
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>The point of the rectangle that lies on the place of the thing. A picture in its own size has one of its own.</summary>
    public Vector2 Pivot { get => pivot ?? UI.Anchor.Center.Point(); set => Set(ref pivot, value); }

    /// <summary>The place, counted from the anchor.</summary>
    public Vector2 AnchoredPosition
    {
        get => new(owner.Transform.LocalPosition.X, owner.Transform.LocalPosition.Y);
        set => owner.Transform.LocalPosition = new Vector3(value, owner.Transform.LocalPosition.Z);
    }

    /// <summary>How much larger the rectangle is than the distance of its anchors. By default it is as large as its picture.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta ?? (IsStretched ? Vector2.Zero : OwnBox.Size);
        set => Set(ref sizeDelta, value);
    }

    public Vector2 Size => IsStretched ? SizeDelta + ((anchorMax - anchorMin) * ParentBox.Size) : SizeDelta;

    /// <summary>The rectangle in the thing's own space.</summary>
    public Box Box
    {
        get
        {
            if (IsNatural)
            {
                return OwnBox;
            }

            Vector2 size = Size;
            return new Box(-Pivot * size, (Vector2.One - Pivot) * size);
        }
    }

    /// <summary>Whether it is exactly the place that its picture takes by itself.</summary>
    internal bool IsNatural => pivot is null && sizeDelta is null && !IsStretched;

    /// <summary>The point in the parent's space from which the place counts. The middle of a picture in its own size is where the art
    /// says, on the face of a button and not on its edge.</summary>
    internal Vector2 Origin
    {
        get
        {
            if (anchorMin == UI.Anchor.Center.Point() && anchorMax == anchorMin && owner.Parent is { Transform: { HasArea: true, Area.IsNatural: true } })
            {
                return Vector2.Zero;
            }

            Box parent = ParentBox;
            return parent.Min + ((anchorMin + ((anchorMax - anchorMin) * Pivot)) * parent.Size);
        }
    }

    private bool IsStretched => anchorMin != anchorMax;

    private Box OwnBox => owner.Get<Image>()?.OwnBox ?? default;

    private Box ParentBox => owner.Parent is { Transform.HasArea: true } parent ? parent.Transform.Area.Box : default;

    /// <summary>Whether a point of the thing's own space lies in the rectangle.</summary>
    public bool Contains(Vector2 point)
    {
        Box box = Box;
        return point.X >= box.Min.X && point.X <= box.Max.X && point.Y >= box.Min.Y && point.Y <= box.Max.Y;
    }

    internal void Anchor(Anchor anchor)
    {
        AnchorMin = anchor == UI.Anchor.Fill ? Vector2.Zero : anchor.Point();
        AnchorMax = anchor == UI.Anchor.Fill ? Vector2.One : anchor.Point();
    }

    private void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            owner.Transform.Forget();
        }
    }
}
