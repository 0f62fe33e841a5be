namespace Tamsel;

/// <summary>A lid that falls back when the last finger on it is lifted. The scene answers with the states "Open" and "Slam".</summary>
public sealed class Level92Lid : DragAndDropUnit
{
    /// <summary>Who can be taken only while the lid is held up.</summary>
    public Unit cat = null!;

    /// <summary>How far it must be lifted to open the pot.</summary>
    public float openHeight = 1.5f;
    public float gravity = 90;

    private int? secondFinger;
    private float fallSpeed;
    private bool isOpen;

    /// <summary>A second finger on it takes over, and keeps it where it is.</summary>
    public override void EndDrag()
    {
        base.EndDrag();
        secondFinger = InputManager.Instance.FingerOn(col!);
    }

    protected override void FrameStep()
    {
        secondFinger = World.Device.Touches.Any(touch => !touch.IsOver && touch.Id == secondFinger) ? secondFinger : null;
        float height = Transform.LocalPosition.Y - defaultPos.Y;
        bool isHeld = (IsDragging || secondFinger is not null) && !level.disableInput;
        cat.IsInactive = !isHeld || height < openHeight;
        if (!cat.IsInactive && !isOpen)
        {
            isOpen = true;
            level.Announce("Open");
        }

        fallSpeed = isHeld || height <= 0 ? 0 : fallSpeed + (gravity * World.FrameTime);
        height = MathF.Max(height - (fallSpeed * World.FrameTime), 0);
        Transform.LocalPosition = defaultPos + new Vector3(0, height, 0);
        if (isOpen && height < 0.1f && !level.disableInput)
        {
            isOpen = false;
            level.Announce("Slam");
        }
    }
}
