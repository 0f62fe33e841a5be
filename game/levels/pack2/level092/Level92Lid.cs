namespace Tamsel;

/// <summary>A lid that falls back whenever it is let go. The scene answers with the states "Open" and "Slam".</summary>
public sealed class Level92Lid : DragAndDropUnit
{
    /// <summary>Who can be taken only while the lid is held up.</summary>
    public Unit cat = null!;

    /// <summary>How far it must be lifted to open the pot.</summary>
    public float openHeight = 1.5f;
    public float gravity = 90;

    private float fallSpeed;
    private bool isOpen;

    protected override void FrameStep()
    {
        float height = Transform.LocalPosition.Y - defaultPos.Y;
        bool isHeld = IsDragging && !level.disableInput;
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
