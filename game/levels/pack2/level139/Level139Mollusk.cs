namespace Tamsel;

/// <summary>A mollusk that two fingers turn. Its own collider is its soft side; the shell is a second target, which never dies.</summary>
public sealed class Level139Mollusk : ArrowTarget
{
    public bool EnableRotate;

    /// <summary>Where one of the two fingers must be for a twist to begin.</summary>
    public BoxCollider multiTouchArea = null!;
    public Level139Controller? controller;
    public SceneObject? sweat;

    private const float SweatDegrees = 10;

    private bool isMultiTouching;
    private bool isRotate;
    private float lastAngle;
    private float totalRotation;

    private static Vector3 First => InputManager.Instance.WorldTouchPosition with { Z = 0 };

    private static Vector3 Second => InputManager.Instance.ToWorldPoint(InputManager.Instance.SecondTouchPosition) with { Z = 0 };

    /// <summary>The direction from the first finger to the second, in degrees.</summary>
    public static float GetAngle() => float.RadiansToDegrees(MathF.Atan2(Second.Y - First.Y, Second.X - First.X));

    protected override void OnArrowHit()
    {
        sweat?.Active = false;
        Get<NoiseDead>()!.Dead(0.5f, 0, true);
        controller?.CheckComplete();
    }

    protected override void FrameStep()
    {
        if (!EnableRotate || IsDead || !InputManager.Instance.IsMultiTouch || GameController.Instance.level.disableInput)
        {
            isMultiTouching = false;
        }
        else if (isMultiTouching)
        {
            Twist();
        }
        else if (multiTouchArea.Bounds.Contains(First) || multiTouchArea.Bounds.Contains(Second))
        {
            (isMultiTouching, lastAngle) = (true, GetAngle());
        }
    }

    private void Twist()
    {
        float angle = GetAngle();
        float turn = MathF.IEEERemainder(angle - lastAngle, 360); // from 179 to -179 is a turn of 2
        lastAngle = angle;
        Transform.LocalAngles += new Vector3(0, 0, turn);
        totalRotation += MathF.Abs(turn);
        if (!isRotate && totalRotation >= SweatDegrees)
        {
            isRotate = true;
            sweat?.Active = true;
        }
    }
}
