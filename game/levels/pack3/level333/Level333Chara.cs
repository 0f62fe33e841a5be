/*
 * Moves the hero along X in each frame and takes him from running through sliding to falling. The
 * run button sets currentRunSpeed by Run and Stop; once it is broken, FrameStep reads the tilt
 * instead, and Slide adds up the way until the fall begins. The fall uses currentRunSpeed again,
 * and passing the gate calls the controller's Complete, which runs CoComplete here.
 */
namespace Tamsel;

/// <summary>The hero: he runs while the button is held. Once it is gone, only a tilt to the right moves him, until he tumbles.</summary>
public sealed class Level333Chara : SceneComponent
{
    public Level333Controller controller = null!;
    public SimpleAnimationController anim = null!;
    public SceneObject sweat = null!;

    /// <summary>Units a second.</summary>
    public float RunSpeed;
    public float FallSpeed;

    /// <summary>What spins while he falls, and what Lucifer aims at.</summary>
    public Transform body = null!;

    /// <summary>Whoever falls past it is out.</summary>
    public Transform gate = null!;
    public GyroController gyro = null!;

    private const float LeastTilt = 0.5f;
    private const float TiltStep = 0.01f;
    /// <summary>
    /// At the least tilt of 0.5 a frame adds 0.5 * 0.01 = 0.005, so the fall begins after about 200
    /// frames; at a tilt of 1 it takes about 100.
    /// </summary>
    private const float TiltWay = 1;
    private const float SpinSpeed = 360;

    private float currentRunSpeed;
    /// <summary>
    /// Only grows: levelling out keeps the sum, so he may slide in several goes.
    /// </summary>
    private float gyroMoveLen;
    private bool isHit;
    private bool isSliding;

    public bool IsFalling { get; private set; }

    public void Run()
    {
        anim.PlayAnimSimple("Run", false);
        currentRunSpeed = RunSpeed;
    }

    public void Stop()
    {
        anim.PlayDefault();
        currentRunSpeed = 0;
    }

    public void Surprise()
    {
        anim.PlayAnimSimple("Surprise", false);
        sweat.Active = true;
    }

    /// <summary>Whoever is hit can no longer escape.</summary>
    public void Dead()
    {
        isHit = true;
        Get<NoiseDead>()!.Dead(1, 0, false);
    }

    public IEnumerator CoComplete()
    {
        anim.PlayDefault();
        sweat.Active = false;
        body.LocalAngles = Vector3.Zero;
        // The last step may have carried him past the gate, so he is set back to its X.
        Transform.LocalPosition = Transform.LocalPosition with { X = gate.LocalPosition.X };
        Get<NoiseDead>()!.Dead(2, 0, false);
        yield return 2;
    }

    protected override void StartStep() => sweat.Active = false;

    protected override void FrameStep()
    {
        // The controller sets IsComplete at once, so the gate is not reported again in the next
        // frame.
        if (controller.IsComplete || isHit)
        {
            return;
        }

        Move(currentRunSpeed * World.FrameTime);
        if (IsFalling)
        {
            body.LocalAngles += Vector3.UnitZ * SpinSpeed * World.FrameTime;
            if (Transform.LocalPosition.X > gate.LocalPosition.X)
            {
                controller.Complete();
            }
        }
        else if (controller.runButton.IsBroken)
        {
            bool isSteep = gyro.Acceleration.X >= LeastTilt;
            // The clip is started only when the state changes; started in each frame, it would
            // stay at its beginning.
            if (isSteep != isSliding)
            {
                isSliding = isSteep;
                anim.PlayAnimSimple(isSliding ? "Slide" : "Surprise", false);
            }

            if (isSliding)
            {
                Slide(gyro.Acceleration.X * TiltStep);
            }
        }
    }

    private void Slide(float way)
    {
        gyroMoveLen += way;
        Move(way);
        if (gyroMoveLen >= TiltWay)
        {
            IsFalling = true;
            anim.PlayAnimSimple("Surprise", false);
            currentRunSpeed = FallSpeed;
            GameController.Instance.level.PlaySEInList("Fall");
        }
    }

    private void Move(float way) => Transform.LocalPosition += Vector3.UnitX * way;
}
