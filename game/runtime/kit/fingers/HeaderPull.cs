using Quorvik.Module;

namespace Tamsel;

/// <summary>Lies over a part of the header, whose controls no unit sees under the finger. Whoever drags one of them out of it is answered by a
/// state of the scene. It needs a <see cref="BoxCollider"/>.</summary>
public sealed class HeaderPull : SceneComponent
{
    /// <summary>The state that answers.</summary>
    public string answer = "";

    private BoxCollider area = null!;
    private bool isHeld;

    protected override void CreateStep() => area = Get<BoxCollider>()!;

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
            level.Announce(answer);
        }
    }
}
