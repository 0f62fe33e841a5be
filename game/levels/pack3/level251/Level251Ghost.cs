/*
 * Moves a ghost by his distance to the King's head and by the lantern. In each frame FrameStep
 * picks one course: reach the King, go home, stay put or chase. Chase leads from WaitToAttack to
 * Attack, GoHome from WaitToOff to Off, and Enter makes each change of state, clearing the timer
 * and both marks. Reaching the King fails the level, or brings him the key if the ghost is
 * Mammon's.
 */
namespace Tamsel;

/// <summary>A ghost who flies at the King while his lantern shines, and goes home when it is out. Only Mammon's ghost means well.</summary>
public sealed class Level251Ghost : SceneComponent
{
    public Level251Controller controller = null!;
    public float detectDistance = 5;
    public float moveSpeed = 10;
    public float backSpeed = 15;

    /// <summary>For how many seconds a mark is shown before he acts.</summary>
    public float waitTime = 1;
    public SceneObject ExMark = null!;
    public SceneObject QxMark = null!;

    /// <summary>His picture, which looks to the left.</summary>
    public SceneObject body = null!;
    public bool IsMammonGhost;
    public NoiseDead dead = null!;
    public SceneObject? key;

    private const float TouchDistance = 1;
    private const float HomeDistance = 0.1f;

    /// <summary>
    /// In local space, as GoHome measures and moves there; Chase works in world space.
    /// </summary>
    private Vector3 defaultPos;
    /// <summary>
    /// Seconds for which the mark of the present state has been shown.
    /// </summary>
    private float time;
    private bool isDead;

    public enum State
    {
        WaitToAttack,
        Attack,
        WaitToOff,
        Off,
    }

    public State state { get; private set; }

    private bool IsAfterKing => state is State.WaitToAttack or State.Attack;

    public void SetDir(float dir) => body.Transform.LocalScale = new Vector3(dir > 0 ? -1 : 1, 1, 1);

    protected override void StartStep() => defaultPos = Transform.LocalPosition;

    protected override void FrameStep()
    {
        if (controller.IsFinished || isDead)
        {
            return;
        }

        Vector3 toHead = controller.king.headPosition.Position - Transform.Position;
        // Tested before the lantern, so a ghost within 1 unit reaches him even in the dark.
        if (toHead.Length() <= TouchDistance)
        {
            ReachKing();
        }
        else if (controller.king.lantern.IsOff)
        {
            GoHome();
        }
        else if (toHead.Length() > detectDistance)
        {
            // State and time are kept: after 0.6 of a 1 second warning, he needs only 0.4 more
            // when the King is near again. In Attack he just stops where he is.
            ExMark.Active = false;
        }
        else
        {
            Chase(toHead);
        }
    }

    private void ReachKing()
    {
        if (!IsMammonGhost)
        {
            controller.Failed();
            return;
        }

        // Ends his FrameStep at once, so the key is given a single time although the fade goes on.
        isDead = true;
        dead.Dead(2, 0, true);
        key?.Active = false;
        controller.king.GetKey();
        controller.king.PlaySEInLevel("Laugh");
    }

    private void Chase(Vector3 toHead)
    {
        if (!IsAfterKing)
        {
            Enter(State.WaitToAttack);
            controller.PlayNoticeSound();
        }
        else if (state == State.WaitToAttack)
        {
            Show(ExMark, State.Attack);
        }
        else
        {
            // At a speed of 10, a frame of 0.02 seconds moves him 0.2 units.
            Transform.Position += toHead.Direction() * moveSpeed * World.FrameTime;
        }

        SetDir(toHead.X);
    }

    /// <summary>Who has noticed the light wonders where it went, even at home: the next time he warns for the whole wait again.</summary>
    private void GoHome()
    {
        Vector3 toHome = defaultPos - Transform.LocalPosition;
        bool isHome = toHome.Length() < HomeDistance;
        // WaitToAttack is the first value of the enum and so the state he starts in. With time
        // still 0 he has shown no mark, and goes to Off without a sound.
        if (isHome && (state == State.Off || (state == State.WaitToAttack && time == 0)))
        {
            Enter(State.Off);
        }
        else if (IsAfterKing)
        {
            Enter(State.WaitToOff);
            controller.PlayLostSound();
        }
        else if (state == State.WaitToOff)
        {
            Show(QxMark, State.Off);
        }
        else
        {
            Transform.LocalPosition = Transform.LocalPosition.Towards(defaultPos, backSpeed * World.FrameTime);
        }

        // So close to home the direction means little, so he keeps the way he faces.
        if (!isHome)
        {
            SetDir(toHome.X);
        }
    }

    private void Show(SceneObject mark, State next)
    {
        mark.Active = true;
        time += World.FrameTime;
        if (time >= waitTime)
        {
            Enter(next);
        }
    }

    private void Enter(State next)
    {
        (state, time) = (next, 0);
        ExMark.Active = QxMark.Active = false;
    }
}
