/*
 * Tests each frame whether two fingers are pulling the chest open, and plays the ending when they
 * are far enough apart. Lifting a finger clears both touch flags, so the next try begins afresh.
 */
namespace Tamsel;

/// <summary>A chest that two fingers pull open, the second one upwards. One finger alone only moves it about.</summary>
public sealed class Level24Treasure : DragAndDropUnit
{
    private const float detectLength = 5;

    private bool isMultiTouching;
    private bool isOpening;
    private bool isOpened;

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => InputManager.Instance.IsMultiTouch || base.UpdateDrag(point, offset);

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        if (isOpened || !input.IsMultiTouch)
        {
            isMultiTouching = isOpening = false;
            return;
        }

        if (!isMultiTouching)
        {
            isMultiTouching = true;
            // Decided only in the first frame of a two-finger touch, so fingers that slide onto
            // the chest later do not count.
            isOpening = !level.disableInput && IsTouched(input.TouchPosition) && IsTouched(input.SecondTouchPosition);
        }

        if (isOpening && IsSpread(input.WorldTouchPosition, input.ToWorldPoint(input.SecondTouchPosition)))
        {
            Open();
        }
    }

    /// <summary>Far enough, and no more than 45 degrees from straight up.</summary>
    private static bool IsSpread(Vector3 first, Vector3 second)
    {
        Vector3 way = second - first;
        // A way of (3, 4) is 5 long and steep enough; (4, 3) is as long but too flat.
        return way.Length() >= detectLength && way.Y >= MathF.Abs(way.X);
    }

    private bool IsTouched(Vector3 finger) => InputManager.Instance.TouchObject2D(finger) == Object;

    private void Open()
    {
        isOpened = true;
        StopBGM();
        GameController.Instance.VibrationNope();
        Get<SimpleAnimationController>()!.PlayAnim("Open", LevelComplete, isHandleInputState: true);
    }
}
