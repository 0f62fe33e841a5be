/*
 * Turns the touch state of each frame into taps on one of two stacked pictures, each with its own
 * camera. A press counts only for a camera whose view holds it; Press then searches the objects
 * under the finger, differences first. A difference is merely remembered there and is found on
 * release, if the finger has hardly moved, whereas a unit is touched at once.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Draws one half of the screen, and takes the taps in that half.</summary>
public class FindTheDifferenceCamera : SceneComponent
{
    public Camera myCamera = null!;
    public bool IsUp;

    /// <summary>A finger that travels this far, in units, is no tap.</summary>
    private const float detectMoveLen = 0.1f;

    private FindTheDifferenceTarget? target;
    private float touchMoveLen;
    private Vector3 lastTouchPoint;

    private static Level level => GameController.Instance.level;

    public Vector3 TouchPosition() => myCamera.ScreenToWorld(InputManager.Instance.TouchPosition.AsVector2());

    public bool IsInScreen(Vector3 point) => myCamera.WorldToViewport(point) is { X: >= 0 and < 1, Y: >= 0 and < 1 };

    public bool IsInScreen(Bounds bounds) => IsInScreen(bounds.Min) && IsInScreen(bounds.Max);

    /// <summary>Everything under the finger as this camera sees it; null if there is nothing.</summary>
    public List<SceneObject>? TouchObject2DAll() => World.CollidersFromFront(TouchPosition()) is { Length: > 0 } touched
        ? [.. touched.ToArray().Select(collider => collider.Object)] : null;

    /// <summary>Differences come first, then the picture in front.</summary>
    public virtual int SortBySpriteOrder(SceneObject a, SceneObject b) =>
        (TargetOf(b) is not null).CompareTo(TargetOf(a) is not null) is var order and not 0 ? order : level.SortBySpriteOrder(a, b);

    protected override void StartStep()
    {
        float half = Get<OrthoCameraAspectFitter>()!.ViewPortHeightWithSafeArea / 2;
        // With a height of 0.9, half is 0.45: the camera with IsUp starts at 0.1 and the other at
        // 0.55, so the two adjoin, end at 1 and leave 0.1 free.
        myCamera.View = new Vector4(0, 1 - (IsUp ? 2 * half : half), 1, half);
    }

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        if (level.disableInput)
        {
            // Forgets the pressed difference, so that a release after input has come back does not
            // find it.
            target = null;
        }
        else if (input.State == InputManager.TouchState.Down && !input.IsPointerOverUIObject() && IsInScreen(TouchPosition()))
        {
            Press();
        }
        else if (input.State == InputManager.TouchState.Move)
        {
            // Adds up the path instead of measuring from the press, so a finger that circles back
            // to its start is still no tap.
            touchMoveLen += Vector3.Distance(lastTouchPoint, TouchPosition());
            lastTouchPoint = TouchPosition();
        }
        else if (input.State == InputManager.TouchState.Up)
        {
            if (touchMoveLen < detectMoveLen)
            {
                target?.SetFind();
            }

            target = null;
        }
    }

    private static FindTheDifferenceTarget? TargetOf(SceneObject thing) =>
        thing.Get<FindTheDifferenceTarget>() ?? thing.Parent?.Get<FindTheDifferenceTarget>();

    private void Press()
    {
        (touchMoveLen, lastTouchPoint) = (0, TouchPosition());
        foreach (SceneObject thing in (TouchObject2DAll() ?? []).Order(Comparer<SceneObject>.Create(SortBySpriteOrder)))
        {
            // A difference already found falls through to the unit check and to the objects behind
            // it.
            if (TargetOf(thing) is { IsFound: false } spot)
            {
                target = spot;
                return;
            }

            // A unit that is inactive or has no interaction lets the tap through; another one ends
            // the search, even if it is not touched.
            if (thing.Get<FindTheDifferenceUnit>() is { IsInactive: false, interaction: not Unit.Interaction.None } unit)
            {
                if (unit.interaction == Unit.Interaction.Touch)
                {
                    unit.Touch();
                }

                return;
            }
        }
    }
}
