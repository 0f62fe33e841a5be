/*
 * Runs the level through states that only move forward: standing, hanging, finished. A tap starts
 * CoJump, which lifts the body and tests it against the rope tip; a miss resets it for another
 * tap, while a catch swaps in ropeMonkey. From then on FrameStep watches where ropeMonkey is and
 * ends with the key or, in star mode, the star.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Pepe jumps when he is tapped, catches the rope if he reaches it, and is then swung into the key.</summary>
public sealed class Level97Monkey : Unit
{
    private const float JumpTime = 0.5f;
    private const float JumpHeight = 20;

    /// <summary>The height during a jump, as a share of 20 units.</summary>
    public Curve jumpCurve = null!;

    /// <summary>The standing monkey, with a box.</summary>
    public SceneObject body = null!;

    /// <summary>The monkey on the rope, who is hidden until it is caught.</summary>
    public BoxCollider ropeMonkey = null!;
    public CircleCollider ropeTip = null!;
    public BoxCollider keyCol = null!;
    public SceneObject keyInMonkey = null!;
    public Star star = null!;

    private State state;
    private bool isJumping;

    private enum State
    {
        Standing,
        Hanging,
        Finished,
    }

    public override bool Detect()
    {
        // A tap in mid-air starts no second jump, but the base result is returned either way.
        if (state == State.Standing && !isJumping)
        {
            isJumping = true;
            StartRoutine(CoJump());
        }

        return base.Detect();
    }

    protected override void FrameStep()
    {
        if (state != State.Hanging)
        {
            return;
        }

        Vector3 place = ropeMonkey.Transform.Position;
        // Tests the position of ropeMonkey, not its box. The key comes before the star, so it wins
        // if both contain that point.
        if (keyCol.Bounds.Contains(place))
        {
            TakeKey();
        }
        else if (level.IsStarMode && star.col!.Bounds.Contains(place))
        {
            star.StartAction(0, null);
            state = State.Finished;
        }
    }

    private IEnumerator CoJump()
    {
        PlaySound("Bound");
        level.Announce("Leap");
        BoxCollider box = body.Get<BoxCollider>()!;
        for (float t = 0; t < JumpTime;)
        {
            t += World.FrameTime;
            // The cap at 1 keeps the last frame from reading the curve past its end. A curve value
            // of 0.5 lifts him 10 units.
            body.Transform.LocalPosition = new Vector3(0, JumpHeight * jumpCurve.At(MathF.Min(t / JumpTime, 1)), 0);
            if (box.Bounds.Overlaps(ropeTip.Bounds))
            {
                (ropeMonkey.Object.Active, body.Active, IsInactive, state) = (true, false, true, State.Hanging);
                GameController.Instance.SoundAndVibration("Solved", Vibration.Mode.Pop);
                yield break;
            }

            yield return null;
        }

        body.Transform.LocalPosition = Vector3.Zero;
        isJumping = false;
    }

    /// <summary>
    /// Leaving Hanging stops the checks in FrameStep, so the key is taken only once and the star
    /// can no longer be reached; in star mode it is therefore removed as well.
    /// </summary>
    private void TakeKey()
    {
        (keyInMonkey.Active, keyCol.Object.Active, state) = (true, false, State.Finished);
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Pop);
        level.CompleteAfter("Peel");
        if (level.IsStarMode)
        {
            star.Get<NoiseDead>()!.Dead(1, 0, isSetInactive: true);
        }
    }
}
