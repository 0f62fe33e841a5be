namespace Tamsel;

/// <summary>A virtual joystick whose centre is wherever the finger comes down.</summary>
public sealed class Joypad : SceneComponent
{
    private const float MinLength = 1e-5f;

    /// <summary>The least and the greatest length of the stick, in shares of the screen's width.</summary>
    public Vector2 detectRange = new(0.01f, 0.2f);

    private Vector2 touchStartPos;

    public bool isTouching { get; private set; }

    /// <summary>The stick's direction and length; zero without a finger.</summary>
    public Vector2 V { get; private set; }

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        if (GameController.Instance.RunningLevel is { disableInput: true } || input.State == InputManager.TouchState.Up)
        {
            isTouching = false;
        }
        else if (input.State == InputManager.TouchState.Down && !input.IsPointerOverUIObject())
        {
            touchStartPos = input.ViewportPosition();
            isTouching = true;
        }

        V = isTouching ? Point(input.ViewportPosition() - touchStartPos) : Vector2.Zero;
    }

    private Vector2 Point(Vector2 way)
    {
        way.Y *= World.ScreenSize.Y / World.ScreenSize.X;
        float length = way.Length();
        return length < MinLength ? Vector2.Zero : way / length * Math.Clamp(length, detectRange.X, detectRange.Y);
    }
}
