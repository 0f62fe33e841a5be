/*
 * Steers Abel through a room that wraps round at its edges and leads him to the exit by sound.
 * FrameStep walks him, sets the volume by distance, lets him listen when he stands still and tests
 * whether he has arrived. Arrival sets isReached, which ends the steering, and CoReachGoal lowers
 * the rope and makes him draggable. Once he is dropped on the rope he calls Finish, which raises
 * it and plays the ending.
 */
using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>A dark cellar whose edges join. Abel walks by the joystick towards Charlotte's humming, and is pulled up by her knitting.</summary>
public sealed class Level148Controller : SceneComponent
{
    private const float listenTime = 1;
    private const float AlignedWidth = 2;
    private const int EndingMessage = 3006;

    public Joypad joypad = null!;
    public CameraScrollController cameraScrollController = null!;
    public Level148Abel abel = null!;

    /// <summary>Units a frame for each unit of the joystick's vector.</summary>
    public float moveRatio = 1;

    /// <summary>The room.</summary>
    public BoxCollider moveRange = null!;
    public AudioSource exitAudio = null!;
    public BoxCollider exitCol = null!;
    public SceneObject rope = null!;

    /// <summary>The rope's height when it is raised, and when it is lowered.</summary>
    public Vector2 ropeMoveY;

    /// <summary>The distances from the exit at which the humming is loudest, and at which it is silent.</summary>
    public Vector2 AudioRange = new(1, 30);
    public SceneObject world = null!;
    public SceneObject completeImage = null!;
    public Timeline completeDirector = null!;
    public FadeCanvas fade = null!;

    /// <summary>The painted joystick, its knob, and how far it moves for each unit of the joystick's vector.</summary>
    public SceneObject stick = null!;
    public Transform knob = null!;
    public float knobTravel = 4;

    private bool isMoving;
    private float stayTime;
    private bool isListening;

    public bool isReached { get; private set; }

    private Vector2 ToExit => TargetVec(abel.Transform.Position, exitAudio.Transform.Position);

    /// <summary>The shortest way between two points, which may lead across a join.</summary>
    public Vector2 TargetVec(Vector3 from, Vector3 target)
    {
        // IEEERemainder keeps each part within half the room's size. In a room 40 wide, going from
        // x 18 to x -18 gives -36, which becomes 4: a short step right across the join. A size of
        // 0 would give NaN.
        Vector3 size = moveRange.Bounds.Max - moveRange.Bounds.Min;
        return new Vector2(MathF.IEEERemainder(target.X - from.X, size.X), MathF.IEEERemainder(target.Y - from.Y, size.Y));
    }

    public float distanceToExit() => ToExit.Length();

    public float distanceXToExit() => MathF.Abs(ToExit.X);

    public void Finish() => StartRoutine(CoFinish());

    protected override void StartStep()
    {
        cameraScrollController.target = abel.cameraTarget;
        // Muting is read once, at the start. The volume is still worked out each frame, so he goes
        // on listening for the eye when nothing is heard.
        exitAudio.Enabled = !SoundManager.Instance.IsSeMute();
    }

    protected override void FrameStep()
    {
        // From here on the routines move him, and CoReachGoal cannot start a second time.
        if (isReached)
        {
            return;
        }

        stick.Active = !GameController.Instance.level.disableInput;
        knob.LocalPosition = new Vector3(joypad.V * knobTravel, 0);
        Walk(joypad.V * moveRatio);
        // With a range of 1 to 30, a distance of 15.5 gives 1 - 14.5 / 29 = 0.5. Nearer than 1
        // stays at 1, farther than 30 at 0. The two ends must differ.
        exitAudio.Volume = Math.Clamp(1 - ((distanceToExit() - AudioRange.X) / (AudioRange.Y - AudioRange.X)), 0, 1);
        // Time out of earshot does not count. After listenTime he takes the pose once, and
        // isListening holds it until Walk clears it.
        if (!isMoving && !isListening && exitAudio.Volume > 0)
        {
            stayTime += World.FrameTime;
            if (stayTime >= listenTime)
            {
                isListening = true;
                abel.Listen(ToExit, distanceXToExit() <= AlignedWidth, exitAudio.Volume);
            }
        }

        if (exitCol.Bounds.Contains(abel.Transform.Position))
        {
            isReached = true;
            StartRoutine(CoReachGoal());
        }
    }

    /// <summary>
    /// Brings a place that has left by one edge in at the other and keeps the overshoot: between
    /// -20 and 20, 20.5 becomes -19.5. The min edge belongs to the room, the max edge does not. It
    /// wraps once, so a step must be shorter than the room.
    /// </summary>
    private static float Wrap(float place, float min, float max) => place < min ? place + max - min : place >= max ? place - max + min : place;

    private void Walk(Vector2 delta)
    {
        (Vector3 place, Bounds room) = (abel.Transform.Position, moveRange.Bounds);
        abel.Transform.Position = new Vector3(Wrap(place.X + delta.X, room.Min.X, room.Max.X), Wrap(place.Y + delta.Y, room.Min.Y, room.Max.Y), place.Z);
        // True only on the frame where he sets off or stops, so the clip is not restarted while he
        // walks. Each stop begins a new wait before he listens.
        if (isMoving != (delta != Vector2.Zero))
        {
            (isMoving, stayTime, isListening) = (!isMoving, 0, false);
            abel.Act(isMoving ? "Walk" : "Default");
        }

        // Standing still leaves his facing alone; a purely vertical step turns him unmirrored.
        if (isMoving)
        {
            abel.Turn(isMirrored: delta.X < 0);
        }
    }

    private IEnumerator CoReachGoal()
    {
        GameController game = GameController.Instance;
        game.level.SetInputState(false);
        abel.Act("Walk");
        Vector3 start = abel.Transform.Position;
        // Min holds t at 1, so he stops at the exit even if the last step runs past the full time.
        yield return game.CoTimeAction(1, t => abel.Transform.Position = Vector3.Lerp(start, exitCol.Transform.Position, MathF.Min(t, 1)));

        abel.Act("Default");
        abel.Turn(isMirrored: false);
        // The view lets go of him here, so it does not follow when he is pulled up.
        cameraScrollController.RemoveTarget();
        game.SoundAndVibration("Solved2", Vibration.Mode.Pop);
        game.level.Announce("Reached");
        rope.Active = true;
        yield return CoMoveRope(ropeMoveY.X, ropeMoveY.Y, 2);

        game.level.SetInputState(true);
        // Dragging is allowed only now that the rope is down and input is on again.
        abel.StartGrabRope();
    }

    private IEnumerator CoFinish()
    {
        GameController game = GameController.Instance;
        game.SoundAndVibration("Solved2", Vibration.Mode.Pop);
        yield return 0.2f;

        game.level.SetInputState(false);
        // The heights swap places, which sends the rope back up.
        yield return CoMoveRope(ropeMoveY.Y, ropeMoveY.X, 3);

        world.Active = false;
        cameraScrollController.SetPos(Vector3.Zero);
        completeDirector.Object.Active = true;
        yield return game.CoPlayDirector(completeDirector, null);
        yield return fade.CoFadeOut(1);

        completeDirector.Object.Active = false;
        // Changed between the two fades, while the screen is covered.
        completeImage.Active = true;
        game.level.CompleteSpecial(EndingMessage);
        yield return fade.CoFadeIn(1);
    }

    private IEnumerator CoMoveRope(float from, float to, float time) => GameController.Instance.CoTimeAction(time, t =>
        rope.Transform.LocalPosition = rope.Transform.LocalPosition with { Y = float.Lerp(from, to, MathF.Min(t, 1)) });
}
