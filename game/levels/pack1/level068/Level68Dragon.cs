/*
 * Moves the dragon by physics while the storm lasts and by routine once the goal is reached.
 * FixedStep pushes the body up under a finger and fails the level when he strays too far. The
 * stage calls Complete at the goal, an obstacle calls Dead on contact, and Finish is the switch
 * that takes him away from physics.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The dragon in the storm. He climbs while a finger is down, and sinks without one.</summary>
public sealed class Level68Dragon : SceneComponent
{
    private const float WingInterval = 1.5f;
    private const float ReturnTime = 5;

    private static readonly Vector3 OffScreen = new(17.58f, 0, 0);
    private static readonly Vector3 FarAway = new(0.56f, 0.69f, 0);

    public float forceY = 20;

    /// <summary>Farther above or below the middle than this, he is lost.</summary>
    public float deadY = 22;
    public Color deadColor;
    public Sound deadSound = null!;
    public Sound wingSound = null!;

    /// <summary>Plays "Climb", "Glide", "Crash" and "Arrive".</summary>
    public ClipPlayer anim = null!;

    private bool isFinished;

    private static Level Level => GameController.Instance.level;

    private Body rb => field ??= Get<Body>()!;

    /// <summary>
    /// The flag ends the work of FixedStep, and the body leaves the simulation so that it can't
    /// disturb the flight that CoComplete writes to the Transform.
    /// </summary>
    public void Finish() => (rb.Type, rb.Simulated, isFinished) = (BodyType.Kinematic, false, true);

    /// <summary>
    /// Changes only sound, colour and clip; the obstacle has already asked the level to fail before
    /// it calls this.
    /// </summary>
    public void Dead()
    {
        SoundManager.Instance.PlaySE(deadSound);
        Object.GetAllBelow<SpriteRenderer>(hiddenToo: true).ForEach(picture => picture.Color = deadColor);
        anim.Play("Crash");
    }

    public void Complete()
    {
        Finish();
        Level.SetInputState(false);
        SoundManager.Instance.PlaySE("Solved");
        anim.Play("Arrive");
        StartRoutine(CoComplete());
    }

    protected override void FixedStep()
    {
        if (Level.IsFinished || isFinished)
        {
            return;
        }

        bool isClimbing = InputManager.Instance.IsTouching;
        if (isClimbing)
        {
            rb.AddForce(new Vector2(0, forceY));
        }

        // Plays a clip only when touch and clip disagree, so a held finger does not restart
        // "Climb" at every step.
        if (isClimbing != (anim.Playing == "Climb"))
        {
            anim.Play(isClimbing ? "Climb" : "Glide");
        }

        if (MathF.Abs(Transform.Position.Y) > deadY)
        {
            // Comes before the failure so that the next step returns early and can't fail the
            // level again.
            Finish();
            Level.FailAndReloadLevel();
        }
    }

    /// <summary>He leaves to the right, and comes back small in the distance.</summary>
    private IEnumerator CoComplete()
    {
        GameController game = GameController.Instance;
        Vector3 start = Transform.Position;
        yield return game.CoTimeAction(3, t => Transform.Position = Vector3.Lerp(start, OffScreen, MathF.Min(t, 1)));

        Transform.LocalAngles = new Vector3(0, 180, 0);
        int beats = 0;
        yield return game.CoTimeAction(ReturnTime, t =>
        {
            float share = MathF.Min(t, 1);
            Transform.Position = Vector3.Lerp(OffScreen, FarAway, share);
            Transform.LocalScale = new Vector3(float.Lerp(0.44f, 0.22f, share));
            // With 5 seconds of flight and a beat every 1.5, the wings sound at about 1.5, 3 and
            // 4.5 seconds.
            if (t * ReturnTime >= WingInterval * (beats + 1))
            {
                beats++;
                SoundManager.Instance.PlaySE(wingSound);
            }
        });
        yield return null;
        Level.Complete();
    }
}
