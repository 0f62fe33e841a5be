namespace Tamsel;

/// <summary>Abel and Charlotte, who run while the button is held and look back when it is let go. They stand where Abel stands.</summary>
public sealed class Level327Chara : SceneComponent
{
    public Level327Controller controller = null!;
    public SimpleAnimationController abelAnim = null!;
    public SimpleAnimationController charlotteAnim = null!;
    public SimpleAnimationController abelAndCharlotteAnim = null!;
    public Level327Abel abel = null!;
    public SceneObject charlotte = null!;

    /// <summary>Abel with Charlotte in his arms.</summary>
    public SceneObject abelAndCharlotte = null!;
    public SceneObject sweat = null!;

    /// <summary>Units a second.</summary>
    public float RunSpeedArmor;
    public float RunSpeedNoArmor;
    public float RunSpeedCarry;

    /// <summary>Where Charlotte is. They turn round as one, which would put her on his other side.</summary>
    public float charlotteIdlePosX;
    public float charlotteRunPosX;
    public float initialFallSpeed = 1;

    /// <summary>By how much they fall faster in each frame.</summary>
    public float fallUpVal = 1.05f;

    private const float Depth = -20;

    private float runSpeed;
    private float vy;
    private bool isFinished;

    public bool IsAbelCarrying { get; private set; }

    public bool IsFalling { get; private set; }

    public float RunDistanceWithCarrying { get; private set; }

    public bool IsRunning => runSpeed > 0;

    private bool IsOutOfHand => IsFalling || isFinished || abel.IsDragging;

    public void Run()
    {
        if (IsOutOfHand)
        {
            return;
        }

        if (IsAbelCarrying)
        {
            abelAndCharlotteAnim.PlayAnimSimple("Run", false);
            runSpeed = RunSpeedCarry;
        }
        else
        {
            abelAnim.PlayAnimSimple(abel.IsArmor ? "Run_Armor" : "Run_NoArmor", false);
            runSpeed = abel.IsArmor ? RunSpeedArmor : RunSpeedNoArmor;
            charlotteAnim.PlayAnimSimple(abel.IsArmor ? "Run" : "Run_Behind", false);
            PutCharlotte(charlotteRunPosX);
        }

        Face(1);
        sweat.Active = true;
    }

    public void Stop()
    {
        if (IsOutOfHand)
        {
            return;
        }

        if (IsAbelCarrying)
        {
            abelAndCharlotteAnim.PlayDefault();
        }
        else
        {
            abelAnim.PlayAnimSimple(abel.IsArmor ? "Default" : "NoArmor", false);
            charlotteAnim.PlayDefault();
            PutCharlotte(charlotteIdlePosX);
        }

        Face(-1);
        runSpeed = 0;
        sweat.Active = false;
    }

    public void Complete()
    {
        Stop();
        isFinished = true;
    }

    public void SetCarrying()
    {
        if (!IsFalling)
        {
            IsAbelCarrying = true;
            (abel.Object.Active, charlotte.Active, abelAndCharlotte.Active) = (false, false, true);
            KeepRunning();
        }
    }

    /// <summary>Another finger may have held the button while Abel was dragged. Without his armour, or with her, he runs in another way.</summary>
    public void KeepRunning()
    {
        if (IsRunning)
        {
            Run();
        }
    }

    protected override void FrameStep()
    {
        if (isFinished)
        {
            return;
        }

        RunDistanceWithCarrying += IsAbelCarrying ? runSpeed * World.FrameTime : 0;
        if (!IsFalling && controller.breakingLine.LocalPosition.X > Transform.LocalPosition.X)
        {
            (IsFalling, vy, abel.IsInactive) = (true, initialFallSpeed, true);
            GameController.Instance.level.Announce(abel.IsArmor ? "Falling" : "Falling_NoArmor");
        }

        Transform.LocalPosition += new Vector3(runSpeed, -vy, 0) * World.FrameTime;
        vy *= World.Growth(fallUpVal);
        if (Transform.LocalPosition.Y <= Depth)
        {
            isFinished = true;
            controller.scrollController.RemoveTarget();
            GameController.Instance.level.FailAndReloadLevel();
            Object.Active = false;
        }
    }

    private void PutCharlotte(float x) => charlotte.Transform.LocalPosition = charlotte.Transform.LocalPosition with { X = x };

    private void Face(float side) => Transform.LocalScale = Transform.LocalScale with { X = side * MathF.Abs(Transform.LocalScale.X) };
}
