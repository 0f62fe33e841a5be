/*
 * Makes the lich both an obstacle and a penalty. A hero or arrow that reaches him sets off a short
 * strike, while the lunge at the player is a routine that locks the controls, brings him before
 * the camera, flashes the screen, rewinds the gate and takes him back. His state starts at Nom and
 * changes only through HoldDown and Down, which also switch his object off. The heroes read it
 * when a drag ends, to decide between a throw, a knockback and a landing.
 */
using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>The lich in the last battle. He knocks back whoever comes near, and lunges at the player who stops his gate on a picture.</summary>
public sealed class Level161Lich : Level161ArrowTarget
{
    private const int LungeOrder = 100;

    public FinalGate gate = null!;
    public TouchScrollController touchScrollController = null!;
    public SimpleAnimationController anim = null!;

    /// <summary>What grows during the lunge.</summary>
    public Transform container = null!;

    /// <summary>A square of one unit, which covers the screen at the blow.</summary>
    public SpriteRenderer flash = null!;

    /// <summary>Where the lunge ends, from the middle of the screen, and his size there.</summary>
    public Vector3 attackOffset;
    public float attackScale;
    public Sound attackSound = null!;
    public Sound attackExecSound = null!;

    /// <summary>His yawn, his hush and his groan.</summary>
    public List<Sound> voices = [];

    public enum State
    {
        Nom,
        Hold,
        Down,
    }

    public State state { get; private set; }

    public BoxCollider col => field ??= Get<BoxCollider>()!;

    public void Attack()
    {
        anim.PlayAnim("Attack2", anim.PlayDefault);
        Strike(voices[1]);
    }

    /// <summary>
    /// The hint names the side away from the bow: with the bow at x 5 and the lich at x 2 it is
    /// "TryLeft". Equal x gives "TryRight".
    /// </summary>
    public override bool OnAbelHit(Level161AbelArrow arrow)
    {
        arrow.bowController.Reset();
        arrow.Abel.Transform.Position = arrow.Transform.Position;
        arrow.Abel.OnHitLich();
        GameController.Instance.level.Announce(arrow.bowController.Transform.Position.X > Transform.Position.X ? "TryLeft" : "TryRight");
        return true;
    }

    /// <summary>
    /// In Hold a hero dropped on his partner starts no throw, and in Down he does so again. Neither
    /// state knocks anybody back, since that needs Nom.
    /// </summary>
    public void HoldDown() => Leave(State.Hold);

    public void Down() => Leave(State.Down);

    public void AttackPlayer() => StartRoutine(CoAttackPlayer());

    private void Leave(State next)
    {
        (state, Object.Active) = (next, false);
        SoundManager.Instance.PlaySE(voices[2]);
    }

    private void Strike(Sound voice)
    {
        GameController.Instance.SoundAndVibration(attackExecSound, Vibration.Mode.Nope);
        SoundManager.Instance.PlaySE(voice);
    }

    private IEnumerator CoAttackPlayer()
    {
        GameController game = GameController.Instance;
        // The lock spans all the waits below, about 2.5 seconds (1.2 + 0.3 + 0.3 + 0.5 + 0.2), so
        // every way out of this routine must reach Lock(false).
        Lock(true);
        game.SortSprites(Object, LungeOrder);
        SoundManager.Instance.PlaySE(attackSound);
        anim.PlayAnimSimple("Lunge", isHandleInputState: false);
        // Both ends are fixed before he moves, so the way back ends exactly where he stood.
        Vector3 eye = World.Camera.Transform.Position;
        (Vector3 home, Vector3 front) = (Transform.Position with { Z = -1 }, (eye + attackOffset) with { Z = -1 });
        yield return game.CoTimeAction(1.2f, Lunge);

        anim.PlayAnimSimple("Attack", isHandleInputState: false);
        Strike(voices[2]);
        yield return 0.3f;
        flash.Transform.Position = eye with { Z = -1.1f };
        flash.Transform.LocalScale = game.ScreenBounds().Size with { Z = 1 };
        flash.Object.Active = true;
        game.level.Announce("Whacked");
        yield return 0.3f;

        flash.Object.Active = false;
        gate.Rewind();
        yield return game.CoTimeAction(0.5f, t => Lunge(1 - t));
        yield return 0.2f;
        Transform.Position = home with { Z = 0 };
        game.SortSprites(Object, 1);
        anim.PlayDefault();
        Lock(false);

        // With an attackScale of 3, a share of 0.5 puts him halfway at size 2; the return passes 1
        // - t to run the same path backwards.
        void Lunge(float share)
        {
            Transform.Position = Vector3.Lerp(home, front, share);
            container.LocalScale = new Vector3(float.Lerp(1, attackScale, share));
        }
    }

    private void Lock(bool isLocked)
    {
        gate.DisableInput(isLocked);
        touchScrollController.DisableScroll(isLocked);
        GameController.Instance.level.SetInputState(!isLocked);
    }
}
