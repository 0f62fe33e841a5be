using Quorvik.Module;

namespace Tamsel;

/// <summary>The gems on the header's price tags are only printed. They are controls, which no unit sees under the finger; whoever drags one
/// away is answered by the scene's state "Printed".</summary>
public sealed class Level246PriceTags : SceneComponent
{
    public BoxCollider area = null!;

    private bool isHeld;

    protected override void FrameStep()
    {
        Level level = GameController.Instance.level;
        bool isInside = area.Bounds.Contains(level.TouchPosition());
        InputManager.TouchState state = InputManager.Instance.State;
        if (state == InputManager.TouchState.Down)
        {
            isHeld = isInside;
        }
        else if (isHeld && !isInside && state == InputManager.TouchState.Up && !level.disableInput)
        {
            isHeld = false;
            level.Announce("Printed");
        }
    }
}
