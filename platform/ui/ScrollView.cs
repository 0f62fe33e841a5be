using System.Numerics;
using Platform.Draw;
using Platform.Scene;

namespace Platform.UI;

/// <summary>A window onto something larger, which is moved by dragging, by a flick or by the wheel.</summary>
public sealed class ScrollView : Cutout, IDragHandler
{
    /// <summary>What is moved: a child of the view.</summary>
    public SceneObject? Content;
    public bool Horizontal;
    public bool Vertical = true;

    /// <summary>Whether it can be pulled beyond its ends, from where it springs back.</summary>
    public bool Elastic = true;

    /// <summary>Whether it glides on when it is let go.</summary>
    public bool Inertia = true;

    private const float Friction = 0.95f; // what a frame leaves of the speed
    private const float Spring = 0.2f; // what a frame takes from the way back
    private const float PixelsPerNotch = 120;
    private const float TooFast = 5; // to aim at anything on it

    private bool isDragged;
    private Vector2 pulled;

    /// <summary>How far it glides in a frame, in canvas pixels.</summary>
    public Vector2 Speed { get; set; }

    void IDragHandler.OnBeginDrag(PointerEvent touch) => isDragged = true;

    void IDragHandler.OnDrag(PointerEvent touch)
    {
        Vector2 way = touch.Delta * Canvas.Height / World.ScreenSize.Y;
        Vector2 gap = Elastic ? FindGap() : Vector2.Zero;
        way = new Vector2(gap.X * way.X < 0 ? way.X / 2 : way.X, gap.Y * way.Y < 0 ? way.Y / 2 : way.Y);
        pulled += way;
        Move(way);
    }

    void IDragHandler.OnEndDrag(PointerEvent touch)
    {
        isDragged = false;
        Speed = Inertia ? Speed : Vector2.Zero;
    }

    /// <summary>A finger holds it. Whether it flew by, so that the finger can have meant nothing else.</summary>
    internal bool Catch()
    {
        bool isFlying = Speed.Length() > TooFast;
        Speed = Vector2.Zero;
        return isFlying;
    }

    /// <summary>Glides on by so many notches of a wheel; upwards shows what is above.</summary>
    internal void TurnWheel(float notches)
    {
        float way = notches * PixelsPerNotch * (1 - Friction) / Friction;
        Speed += Vertical ? new Vector2(0, -way) : new Vector2(way, 0);
    }

    protected internal override void FrameStep()
    {
        if (isDragged)
        {
            Speed = Vector2.Lerp(Speed, pulled, 0.5f);
            pulled = Vector2.Zero;
            return;
        }

        Vector2 gap = FindGap();
        Speed *= new Vector2(gap.X == 0 ? Friction : 0.5f, gap.Y == 0 ? Friction : 0.5f);
        Speed = Speed.LengthSquared() < 0.01f ? Vector2.Zero : Speed;
        Move(Speed + (gap.LengthSquared() < 1 ? gap : gap * Spring));
    }

    protected override void DisableStep() => (isDragged, Speed, pulled) = (false, Vector2.Zero, Vector2.Zero);

    private void Move(Vector2 way)
    {
        if (Content != null && way != Vector2.Zero)
        {
            Content.Transform.LocalPosition += new Vector3(Horizontal ? way.X : 0, Vertical ? way.Y : 0, 0);
            Vector2 gap = Elastic ? Vector2.Zero : FindGap();
            Content.Transform.LocalPosition += new Vector3(gap, 0);
        }
    }

    /// <summary>The way to where nothing beside the content is seen. What is smaller than the view lies in its upper left corner.</summary>
    private Vector2 FindGap()
    {
        if (Content == null || !Matrix3x2.Invert(Transform.Flat, out Matrix3x2 toView))
        {
            return Vector2.Zero;
        }

        Matrix3x2 place = Content.Transform.Flat * toView;
        Box view = Transform.Area.Box;
        Box box = Content.Transform.Area.Box;
        (Vector2 min, Vector2 max) = (Vector2.Transform(box.Min, place), Vector2.Transform(box.Max, place));
        return new Vector2(
            Horizontal ? Gap(min.X, max.X, view.Min.X, view.Max.X, view.Min.X - min.X) : 0,
            Vertical ? Gap(min.Y, max.Y, view.Min.Y, view.Max.Y, view.Max.Y - max.Y) : 0);
    }

    private static float Gap(float min, float max, float low, float high, float toStart) =>
        max - min <= high - low ? toStart : min > low ? low - min : max < high ? high - max : 0;
}
