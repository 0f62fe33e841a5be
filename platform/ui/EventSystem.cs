/*
 * Follows each finger from touch to lift and tells the controls about it. Frame takes the touches
 * of the device: a new one goes to Press, a known one to Move, and Lift ends it. Pick finds the
 * front control under a point by searching the canvases, and from there the nearest object around
 * it with a fitting handler is told. Handlers may switch the system off in the middle of a call,
 * which lifts all fingers at once, so the methods change the finger's state before they tell
 * anyone.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Input;
using Platform.Scene;

namespace Platform.UI;

/// <summary>Hands the fingers to the controls under them, at the beginning of each frame, also while time stands still.</summary>
public sealed class EventSystem
{
    /// <summary>A finger that has not gone farther only trembles: a share of the screen's height.</summary>
    private const float Tremble = 0.01f;

    private readonly World world;
    private readonly List<PointerEvent> fingers = [];
    private readonly List<Canvas> canvases = [];
    private bool isEnabled = true;

    internal EventSystem(World world)
    {
        this.world = world;
        world.Device.Mouse.Scroll = Scroll;
    }

    /// <summary>Without it no control reacts, and what is pressed is let go.</summary>
    public bool Enabled
    {
        get => isEnabled;
        set
        {
            isEnabled = value;
            // Lift takes the finger off the list before it calls handlers, so the loop comes to an
            // end. It also stops if a handler enables the system again.
            while (!isEnabled && fingers.Count > 0)
            {
                Lift(fingers[^1], isClick: false);
            }
        }
    }

    /// <summary>The control at a point of the screen. Over the screen every picture is one, in the scene only what reacts.</summary>
    public SceneObject? Pick(Vector2 pixel)
    {
        canvases.Clear();
        foreach (SceneObject root in world.Roots)
        {
            root.CollectBelow(canvases, hiddenToo: false);
        }

        Hit front = Hit.None;
        foreach (Canvas canvas in canvases)
        {
            // A nested canvas is reached by the search through the canvas around it, with the
            // order it has there.
            if (!canvas.IsNested)
            {
                bool isOnScreen = canvas.IsOnScreen;
                Vector3 point = isOnScreen ? default : (canvas.Camera ?? world.Camera).ScreenToWorld(pixel);
                Hit hit = Search(canvas.Object, isOnScreen ? pixel : new Vector2(point.X, point.Y), isOnScreen);
                // Layers count from bit 32, so this lifts a screen canvas by 256 layers, over
                // those in the scene.
                front = front.Behind(isOnScreen ? hit with { Order = hit.Order + (1L << 40) } : hit);
            }
        }

        return front.Thing;
    }

    internal void Frame()
    {
        IReadOnlyList<Touch> touches = world.Device.Touches;
        // Asks isEnabled on each turn, as a handler may switch the system off between two touches.
        // A finger that began unnoticed is not in the list, and its later phases are passed over.
        for (int i = 0; i < touches.Count && isEnabled; i++)
        {
            PointerEvent? finger = Find(touches[i].Id);
            if (touches[i].Phase == TouchPhase.Began)
            {
                Press(touches[i]);
            }
            else if (finger is not null)
            {
                Move(finger, touches[i]);
            }
        }
    }

    private bool Scroll(Vector2 pixel, float notches)
    {
        ScrollView? view = isEnabled ? Pick(pixel)?.GetAbove<ScrollView>() : null;
        view?.TurnWheel(notches);
        return view is not null;
    }

    private static Hit Search(SceneObject thing, Vector2 point, bool isOnScreen)
    {
        Group? group = thing.Get<Group>();
        // Shuts out the whole branch, children included.
        if (!thing.Active || group is { Enabled: false } || thing.Get<CanvasGroup>() is { IsTouchable: false })
        {
            return Hit.None;
        }

        // A thing that is scaled to nothing has no inverse and counts as not under the point. Its
        // children are still searched, as they may reach beyond its rectangle, unless it is a
        // cutout.
        bool isUnder = thing.Transform.HasArea && Matrix3x2.Invert(thing.Transform.Flat, out Matrix3x2 toLocal)
            && thing.Transform.Area.Contains(Vector2.Transform(point, toLocal));
        if (group is Cutout && !isUnder)
        {
            return Hit.None;
        }

        Hit front = isUnder && Reacts(thing, isOnScreen) ? new Hit(thing, OrderOf(thing.Get<Image>())) : Hit.None;
        foreach (SceneObject child in thing.ChildList)
        {
            front = front.Behind(Search(child, point, isOnScreen));
        }

        // Orders inside a group count only among its own things; to the outside the branch has the
        // order of the group. A picture of order 5 in a group of order 0 lies behind a neighbour
        // of order 1 in the same layer.
        return group is null ? front : front with { Order = OrderOf(group) };
    }

    /// <summary>
    /// The layer outweighs the order: layer 1 with order -2 gives 4294967294, still above layer 0
    /// with order 5.
    /// </summary>
    private static long OrderOf(Renderer? seen) => ((long)(seen?.Layer ?? SortingLayer.Default) << 32) + (seen?.Order ?? 0);

    private static bool Reacts(SceneObject thing, bool isOnScreen)
    {
        foreach (SceneComponent component in thing.ComponentList)
        {
            // A picture without a handler stops touches on the screen, but not when it is fully
            // transparent.
            if (component.Enabled && (component is IPointerHandler or IDragHandler || (isOnScreen && component is Image { Color.A: > 0 })))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The nearest object around a control that has such a component.</summary>
    private static SceneObject? FindAround<T>(SceneObject? thing)
    {
        for (; thing is not null; thing = thing.Parent)
        {
            foreach (SceneComponent component in thing.ComponentList)
            {
                if (component is T && component.Enabled)
                {
                    return thing;
                }
            }
        }

        return null;
    }

    private static void Tell<T>(SceneObject? thing, PointerEvent finger, Action<T, PointerEvent> what)
    {
        // Goes by index and reads the count each time, so that a handler may add or remove
        // components meanwhile.
        for (int i = 0; thing != null && i < thing.ComponentList.Count; i++)
        {
            if (thing.ComponentList[i] is T handler && thing.ComponentList[i].Enabled)
            {
                what(handler, finger);
            }
        }
    }

    private PointerEvent? Find(int id)
    {
        foreach (PointerEvent finger in fingers)
        {
            if (finger.Finger == id)
            {
                return finger;
            }
        }

        return null;
    }

    /// <summary>What one finger presses is out of reach for all others.</summary>
    private void Press(Touch touch)
    {
        SceneObject? control = Pick(touch.Position);
        SceneObject? dragged = FindAround<IDragHandler>(control);
        // If the scroll view answers that it caught the touch, nothing is pressed, but the finger
        // can still drag.
        SceneObject? pressed = dragged?.Get<ScrollView>()?.Catch() == true ? null : FindAround<IPointerHandler>(control);
        foreach (PointerEvent other in fingers)
        {
            pressed = pressed == other.Pressed ? null : pressed;
        }

        PointerEvent finger = new()
        {
            Finger = touch.Id,
            Start = touch.Position,
            Position = touch.Position,
            Pressed = pressed,
            Dragged = dragged,
        };
        fingers.Add(finger);
        // Entering comes before pressing. If a handler switches the system off here, Release has
        // cleared Pressed, and the next line tells nobody.
        ComeOver(finger, finger.Pressed);
        Tell<IPointerHandler>(finger.Pressed, finger, static (control, finger) => control.OnPointerDown(finger));
    }

    private void Move(PointerEvent finger, Touch touch)
    {
        bool isMoving = touch.Position != finger.Position;
        // A finger that rests gets a Delta of zero, but one that is lifted on the spot keeps its
        // last: after a step of 12 pixels OnEndDrag still sees 12.
        if (isMoving || !touch.IsOver)
        {
            finger.Delta = touch.Position - finger.Position; // whoever lifts a finger from a movement has flicked
        }

        finger.Position = touch.Position;
        ComeOver(finger, FindAround<IPointerHandler>(Pick(finger.Position)));
        // Measured from the start and not from the last place, so slow steps add up. On a screen
        // 2000 pixels high, a drag begins beyond 20.
        if (!finger.IsDragging && finger.Dragged != null && Vector2.Distance(finger.Start, finger.Position) > Tremble * world.ScreenSize.Y)
        {
            BeginDrag(finger);
        }

        if (finger.IsDragging && isMoving)
        {
            Tell<IDragHandler>(finger.Dragged, finger, static (control, finger) => control.OnDrag(finger));
        }

        // Also lets go when the pressed or dragged thing is hidden under the finger. The finger is
        // then forgotten until it touches anew.
        if (touch.IsOver || finger.Pressed is { ActiveInScene: false } || finger.Dragged is { ActiveInScene: false })
        {
            Lift(finger, isClick: touch.Phase == TouchPhase.Ended);
        }
    }

    /// <summary>Who drags does not click. The first step covers the whole way, so that the thing stays under the finger.</summary>
    private static void BeginDrag(PointerEvent finger)
    {
        finger.IsDragging = true;
        finger.Delta = finger.Position - finger.Start;
        // Clears Pressed, which is why Lift finds nothing to click after a drag.
        Release(finger);
        Tell<IDragHandler>(finger.Dragged, finger, static (control, finger) => control.OnBeginDrag(finger));
    }

    private static void Release(PointerEvent finger)
    {
        SceneObject? pressed = finger.Pressed;
        // Cleared before the handlers run, so that a Lift from within one does not tell of the
        // release twice.
        finger.Pressed = null;
        Tell<IPointerHandler>(pressed, finger, static (control, finger) => control.OnPointerUp(finger));
    }

    private static void ComeOver(PointerEvent finger, SceneObject? control)
    {
        if (control != finger.Over)
        {
            SceneObject? left = finger.Over;
            finger.Over = control;
            Tell<IPointerHandler>(left, finger, static (control, finger) => control.OnPointerExit(finger));
            Tell<IPointerHandler>(control, finger, static (control, finger) => control.OnPointerEnter(finger));
        }
    }

    private void Lift(PointerEvent finger, bool isClick)
    {
        fingers.Remove(finger);
        // Kept aside, since Release clears it and the click comes after the release. Sliding off
        // the control, or a release handler that hides it, prevents the click.
        SceneObject? pressed = finger.Pressed;
        Release(finger);
        if (isClick && pressed is { ActiveInScene: true } && pressed == finger.Over)
        {
            Tell<IPointerHandler>(pressed, finger, static (control, finger) => control.OnPointerClick(finger));
        }

        if (finger.IsDragging)
        {
            Tell<IDragHandler>(finger.Dragged, finger, static (control, finger) => control.OnEndDrag(finger));
        }

        // Comes last, because the click is compared with what the finger is over.
        ComeOver(finger, null);
    }

    /// <summary>What lies under a point, and its order among its neighbours.</summary>
    private readonly record struct Hit(SceneObject? Thing, long Order)
    {
        /// <summary>
        /// Has the lowest order, so any real hit that comes later replaces it.
        /// </summary>
        public static readonly Hit None = new(null, long.MinValue);

        /// <summary>The nearer of two, of which the other comes later.</summary>
        public Hit Behind(Hit other) => other.Thing is null || other.Order < Order ? this : other;
    }
}
