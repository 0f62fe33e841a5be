/*
 * Drives Bocco through his states. While Creeping, FrameStep moves him down to xRange.X, where the
 * level is lost; food, Abel's push and the tongue interrupt that. State changes go through Enter,
 * which counts the mouthful whenever Eating is left. At targetCount mouthfuls the tongue appears;
 * pulling it off leads to TonguePulled, and ShowNisroch then ends the level through the
 * controller.
 */
using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>Bocco creeps towards Charlotte and grows with each dessert, until his costume no longer holds his tongue.</summary>
public sealed class Level180Bocco : SceneComponent
{
    public SimpleAnimationController anim = null!;

    /// <summary>His mouth, and all of him.</summary>
    public BoxCollider col = null!;
    public BoxCollider allCol = null!;
    public Sound eatSound = null!;
    public Sound pullSound = null!;
    public SceneObject tongue = null!;
    public SceneObject nisrochHead = null!;
    public SceneObject head = null!;

    /// <summary>How many times as large he is after <see cref="targetCount"/> desserts.</summary>
    public float targetScale = 1.5f;
    public int targetCount = 10;
    /// <summary>
    /// Units per second. Each push doubles it up to maxSpeed: 0.1 becomes 0.2, 0.4 and then 0.5.
    /// </summary>
    public float speed = 0.1f;
    public float maxSpeed = 0.5f;

    /// <summary>Where he reaches Charlotte, and how far he can be pushed back.</summary>
    public Vector2 xRange;
    public NoiseDead dead = null!;
    public SceneObject boccoDown = null!;
    public SceneObject nisroch = null!;
    public SceneObject drool = null!;
    public Level180Controller controller = null!;

    private float currentScale = 1;
    private float defaultScale;
    private int foodCount;
    private State state;

    /// <summary>
    /// The order matters: IsPastEating compares with TongueHeld, so the states from there on refuse
    /// food and pushes.
    /// </summary>
    private enum State
    {
        Creeping,
        Eating,
        PushedBack,
        TongueHeld,
        TonguePulled,
        Arrived = 6,
    }

    private float X
    {
        get => Transform.LocalPosition.X;
        set => Transform.LocalPosition = Transform.LocalPosition with { X = value };
    }

    /// <summary>Returns whether he takes the food.</summary>
    public bool Eat()
    {
        if (IsPastEating())
        {
            return false;
        }

        // If he is still chewing, this counts the previous mouthful before the new one begins.
        Enter(State.Eating);
        anim.PlayAnim("Eat", Creep);
        SoundManager.Instance.PlaySE(eatSound);
        return true;
    }

    /// <summary>Returns whether Abel has pushed him back.</summary>
    public bool Deny()
    {
        if (IsPastEating())
        {
            return false;
        }

        StartRoutine(CoDeny());
        return true;
    }

    public void StartPullTongue()
    {
        // Leaving Creeping also stops his advance, as FrameStep moves him in no other state.
        Enter(State.TongueHeld);
        anim.PlayAnim("Pulled", null);
        StartPullNisroch();
    }

    public void EndPullTongue(bool isPulled)
    {
        if (!isPulled)
        {
            // Let go too early, the tongue stays on and he creeps again.
            Creep();
            return;
        }

        (tongue.Active, nisrochHead.Active, head.Active) = (false, true, false);
        anim.PlayAnim("Pulled2", null);
        GameController.Instance.SoundAndVibration("Capped", Vibration.Mode.Nope);
        SoundManager.Instance.PlaySE("Solved");
        Enter(State.TonguePulled);
        GameController.Instance.level.Announce("Masked");
    }

    /// <summary>
    /// Shared by both tongues; the one under the mask needs the sound without a change of state.
    /// </summary>
    public void StartPullNisroch() => GameController.Instance.SoundAndVibration(pullSound, Vibration.Mode.Pop);

    public void ShowNisroch()
    {
        GameController.Instance.SoundAndVibration("Capped", Vibration.Mode.Nope);
        SoundManager.Instance.StopBGM();
        GameController.Instance.SoundAndVibration("Monster1", Vibration.Mode.Nope);
        dead.Dead(1, 0, false);
        nisroch.Active = boccoDown.Active = true;
        nisroch.Get<NoiseDead>()!.Appear(1, 0);
        boccoDown.Get<NoiseDead>()!.Appear(1, 0);
        controller.Complete();
    }

    /// <summary>
    /// The scale set in the scene is the base that currentScale multiplies, so growth does not
    /// build on itself.
    /// </summary>
    protected override void StartStep() => defaultScale = Transform.LocalScale.X;

    protected override void FrameStep()
    {
        if (state == State.Creeping)
        {
            X = MathF.Max(X - (speed * World.FrameTime), xRange.X);
            if (X <= xRange.X)
            {
                // Entered before the loss is reported, so the next frame does not creep on and
                // report it again.
                Enter(State.Arrived);
                controller.Lose();
            }
        }
    }

    /// <summary>Once the mask is off, whatever is brought to him makes him show the tongue that is left.</summary>
    private bool IsPastEating()
    {
        if (state == State.TonguePulled)
        {
            GameController.Instance.level.Announce("Masked");
        }

        return state >= State.TongueHeld;
    }

    private void Creep()
    {
        anim.PlayDefault();
        Enter(State.Creeping);
    }

    /// <summary>Whatever ends his chewing, the mouthful counts.</summary>
    private void Enter(State next)
    {
        if (state == State.Eating)
        {
            Swallow();
        }

        state = next;
    }

    private void Swallow()
    {
        // Grows evenly with the count: with a target of 10 and a scale of 1.5, five desserts give
        // 1.25, and further ones stay at 1.5.
        currentScale = float.Lerp(1, targetScale, float.Min((float)++foodCount / targetCount, 1));
        Transform.LocalScale = new Vector3(defaultScale * currentScale);
        // Equality makes the swap and its sound happen at one count only, while the announcement
        // below repeats for later mouthfuls.
        if (foodCount == targetCount)
        {
            (drool.Active, tongue.Active) = (false, true);
            SoundManager.Instance.PlaySE("Solved");
        }

        if (foodCount >= targetCount)
        {
            // Being full takes precedence over the empty table, since no more food is needed then.
            GameController.Instance.level.Announce("Full");
        }
        else if (controller.IsTableEmpty)
        {
            GameController.Instance.level.Announce("Empty");
        }
    }

    private IEnumerator CoDeny()
    {
        // Entered first, so that a mouthful cut short has already enlarged him when the distance
        // is worked out.
        Enter(State.PushedBack);
        anim.PlayAnim("Deny", anim.PlayDefault);
        SoundManager.Instance.PlaySE("Hit");
        (float from, float to) = (X, MathF.Min(X + (currentScale * 2), xRange.Y));
        yield return GameController.Instance.CoTimeAction(0.2f, t => X = float.Lerp(from, to, float.Min(t, 1)));
        speed = MathF.Min(speed * 2, maxSpeed);
        Enter(State.Creeping);
    }
}
