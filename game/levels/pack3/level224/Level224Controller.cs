using Quorvik.Module;

namespace Tamsel;

/// <summary>Pepe hides among his cousins. Tilting leans their heads one way and his the other; he is caught by a tap while they lean fully to the left.
/// A refused tap announces (<see cref="PuzzleShow"/>) "WrongWay", "WrongOne" or "TooEarly".</summary>
public sealed class Level224Controller : SceneComponent
{
    public GyroController gyroController = null!;
    public MonkeyGirl pepe = null!;

    /// <summary>The limit of the tilt that builds up, in g times frames.</summary>
    public float targetAmount = 80;

    /// <summary>The angle of the cousins' heads at that limit.</summary>
    public float targetRotation = 25;

    /// <summary>Marks him when he is caught.</summary>
    public SceneObject circle = null!;
    public CircleCollider col = null!;

    /// <summary>His hat, which plays "Slipped" while he can be caught.</summary>
    public ClipPlayer disguise = null!;

    private const float LeastTilt = 0.2f;
    private const float ShareToWin = 0.9f;

    private List<MonkeyGirl> monkeyGirls = [];
    private float currentAmount;

    private static Level level => GameController.Instance.level;

    private bool IsExposed => currentAmount >= ShareToWin * targetAmount;

    public void UpdateRotation(float rot)
    {
        foreach (MonkeyGirl girl in monkeyGirls)
        {
            girl.head.Transform.LocalAngles = new Vector3(0, 0, rot);
        }

        pepe.head.Transform.LocalAngles = new Vector3(0, 0, -2 * rot);
    }

    protected override void StartStep() => monkeyGirls = Object.GetAllBelow<MonkeyGirl>().FindAll(girl => !girl.IsPepe);

    protected override void FrameStep()
    {
        if (level.disableInput)
        {
            return;
        }

        Lean(gyroController.Acceleration.X);
        if (InputManager.Instance.State != InputManager.TouchState.Down || InputManager.Instance.IsPointerOverUIObject())
        {
            return;
        }

        if (IsExposed && col.Bounds.Contains(level.TouchPosition()))
        {
            StartRoutine(CoComplete());
        }
        else
        {
            GameController.Instance.SoundAndVibration("Denied", Vibration.Mode.Peek);
            level.Announce(IsExposed ? "WrongOne" : currentAmount < 0 ? "WrongWay" : "TooEarly");
        }
    }

    private void Lean(float tilt)
    {
        bool wasExposed = IsExposed;
        if (MathF.Abs(tilt) >= LeastTilt)
        {
            currentAmount = Math.Clamp(currentAmount - tilt, -targetAmount, targetAmount);
        }

        UpdateRotation(targetRotation * currentAmount / targetAmount);
        if (IsExposed != wasExposed)
        {
            disguise.Play(IsExposed ? "Slipped" : "Default");
        }
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        UpdateRotation(targetRotation);
        circle.Active = true;
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Nope);
        yield return 0.5f;
        level.CompleteAfter("Solved");
    }
}
