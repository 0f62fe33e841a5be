namespace Tamsel;

/// <summary>Reads the fingers on the keys of the memory game. Its box covers them all.</summary>
public sealed class MemoryGameButtonController : MultiTouchUnit
{
    public MemoryGameController controller = null!;
    public List<MemoryGameButton> buttons = [];

    public override void TouchDown(int fingerId, Vector3 point)
    {
        base.TouchDown(fingerId, point);

        // A key that is still lit from the last step can be pressed again if the next step needs it.
        if (level.disableInput || GetButton(point) is not { } button || (button.IsButtonOn && !controller.IsAwaited(button.id)))
        {
            return;
        }

        bool isOtherFinger = fingerId != currentFingerId;
        if (!isOtherFinger || controller.currentInputIds.Count == 0)
        {
            ResetButton();
        }

        button.ButtonOn(true);
        SoundManager.Instance.PlaySE("Switch2");
        controller.InputButton(button.id, isOtherFinger);
    }

    public void ResetButton() => buttons.ForEach(button => button.ButtonOn(false));

    private MemoryGameButton? GetButton(Vector3 point) =>
        buttons.MinBy(button => Vector3.DistanceSquared(button.Transform.Position, point)) is { } nearest && nearest.col.Bounds.Contains(point)
            ? nearest : null;
}
