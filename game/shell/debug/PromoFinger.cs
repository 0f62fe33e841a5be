#pragma warning disable CA1050 // scenes name it without more

/// <summary>A hand in the scene that follows the finger while it moves, for films of the game.</summary>
public sealed class PromoFinger : SceneComponent
{
    public SceneObject? image;

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        image!.Active = input.State == InputManager.TouchState.Move;
        image.Transform.Position = input.WorldTouchPosition with { Z = 0 };
    }
}
