namespace Tamsel;

/// <summary>Slides over the wet floor while the world is tilted, faster and faster, until it stands over the ork.</summary>
public sealed class Level12Cage : SceneComponent
{
    private const float LeastTilt = 0.4f;
    private const float Speed = 0.01f;
    private const float MaxAcc = 10;
    private const int Message = 83;

    /// <summary>The wall on the left.</summary>
    public float minX;

    /// <summary>Where it catches the ork.</summary>
    public float targetX = -1.5f;
    public GyroController gyroController = null!;
    public Unit Ork = null!;
    public ClipPlayer knightAnim = null!;
    public ClipPlayer princessAnim = null!;
    public SceneObject CompleteCanvas = null!;

    /// <summary>How many times faster than at first.</summary>
    public float acc = 1;

    /// <summary>Whether it moves no more.</summary>
    public bool isFixed { get; private set; }

    public void SetFixed() => isFixed = true;

    protected override void FrameStep()
    {
        if (isFixed)
        {
            return;
        }

        Vector3 place = Transform.Position;
        float tilt = gyroController.Acceleration.X;
        if (MathF.Abs(tilt) >= LeastTilt)
        {
            place.X += tilt * Speed * acc;
            acc = tilt > 0 ? MathF.Min(acc * 1.02f, MaxAcc) : 1;
        }
        else
        {
            acc = MathF.Max(acc * 0.98f, 1);
        }

        Transform.Position = place with { X = Math.Clamp(place.X, minX, targetX) };
        if (place.X >= targetX)
        {
            Catch();
        }
    }

    private void Catch()
    {
        GameController game = GameController.Instance;
        isFixed = true;
        SoundManager.Instance.PlaySE("DoorClose");
        game.VibrationNope();
        game.PlayAnimation(princessAnim, "Joy");
        game.PlayAnimation(knightAnim, "Complete");
        game.level!.SetInputState(false);
        Ork.Get<SimpleAnimationController>()!.PlayAnim("Captured", MoveIn, isHandleInputState: false);
    }

    private void MoveIn()
    {
        CompleteCanvas.Active = true;
        GameController.Instance.level.CompleteSpecial(Message);
    }
}
