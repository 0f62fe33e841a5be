namespace Tamsel;

/// <summary>Moves the view on while the finger holds the thing that it drags near an edge of the screen. It stands beside the
/// <see cref="TouchScrollControllerUnit"/>.</summary>
public sealed class EdgeScroll : SceneComponent
{
    public DragAndDropUnit unit = null!;

    /// <summary>Units a second, with the finger at the very edge.</summary>
    public float speed = 22;

    /// <summary>How far from the middle the finger may go before the view moves, as a share of the way to the edge.</summary>
    public float calmShare = 0.6f;

    protected override void FrameStep()
    {
        if (unit.level.draggingUnit == unit)
        {
            Vector2 finger = (World.Camera.WorldToViewport(unit.level.TouchPosition()) * 2) - Vector2.One;
            Vector2 push = (finger - Vector2.Clamp(finger, new Vector2(-calmShare), new Vector2(calmShare))) / (1 - calmShare);
            TouchScrollControllerUnit view = Get<TouchScrollControllerUnit>()!;
            view.SetCenterPosition(view.scrollTarget.Position + new Vector3(push * speed * World.FrameTime, 0));
        }
    }
}
