/*
 * Runs one chain of attacks, started once when the hero reaches LuciferAttackX. CoMeteo breaks the
 * run button, CoMoveToWindow glides to the window, and CoMeteoFinal throws at the hero, who
 * escapes only if he is falling by then. Both throws share one meteor through Throw and Fly, so
 * they must not overlap; each routine waits for the one before.
 */
namespace Tamsel;

/// <summary>Lucifer waits outside until the hero is near. His first meteor takes the run button; then he glides to the broken window, from where he
/// cannot miss.</summary>
public sealed class Level333Lucifer : SceneComponent
{
    public Level333Controller controller = null!;

    /// <summary>Used for both throws, and hidden between them.</summary>
    public SceneObject meteo = null!;
    public SceneObject explosionTemplate = null!;
    public Transform runButton = null!;
    public SimpleAnimationController anim = null!;
    public SpriteRenderer targetWindow = null!;
    public Sprite brokenWindow = null!;

    /// <summary>The seconds of his way to the window.</summary>
    public float TimeToFinalAttack = 5;

    /// <summary>How far a meteor's way bends to the right.</summary>
    private const float Bend = -5;

    /// <summary>
    /// Set before the routine starts, since the hero stays beyond the mark and the test would hold
    /// again in the next frame.
    /// </summary>
    private bool isAttacked;

    private static Level level => GameController.Instance.level;

    protected override void FrameStep()
    {
        if (!isAttacked && controller.chara.Transform.LocalPosition.X >= controller.LuciferAttackX)
        {
            isAttacked = true;
            StartRoutine(CoMeteo());
        }
    }

    private IEnumerator CoMeteo()
    {
        Vector3 start = Throw();
        // Not waited for, so the window breaks shortly after the throw while the meteor is still
        // on its way.
        StartRoutine(CoBreakWindow(0.05f));
        // The button's position is read anew at each step, so the meteor also meets a button that
        // moves.
        yield return GameController.Instance.CoTimeAction(1, t => Fly(start, runButton.Position, t));
        meteo.Active = false;
        Explode(runButton.Position);
        controller.runButton.BreakButton();
        level.Announce("Broken");
        yield return CoMoveToWindow();
    }

    private IEnumerator CoBreakWindow(float delay)
    {
        yield return delay;
        targetWindow.Sprite = brokenWindow;
        level.PlaySEInList("WindowBreak");
    }

    /// <summary>
    /// With a time of 5 the hero has about 6 seconds to begin his fall after losing the button: 5
    /// for the glide and 1 for the final flight.
    /// </summary>
    private IEnumerator CoMoveToWindow()
    {
        // Only X is taken from the window; he keeps his height.
        Vector3 place = Transform.Position with { X = targetWindow.Transform.Position.X };
        yield return GameController.Instance.CoMove(Transform, place, TimeToFinalAttack);
        yield return CoMeteoFinal();
    }

    private IEnumerator CoMeteoFinal()
    {
        Vector3 start = Throw();
        // Read once, so the meteor flies to where the hero was at the throw, and the explosion
        // appears there too.
        Vector3 target = controller.chara.body.Position;
        yield return GameController.Instance.CoTimeAction(1, t =>
        {
            if (controller.chara.IsFalling)
            {
                meteo.Active = false;
            }
            else
            {
                Fly(start, target, t);
            }
        });
        meteo.Active = false;
        // Asked again after the flight, because a fall that begins at any moment before its end
        // still saves him.
        if (!controller.chara.IsFalling)
        {
            Explode(target);
            controller.chara.Dead();
            yield return 1;
            level.FailAndReloadLevel();
        }
    }

    /// <summary>Returns where the meteor starts.</summary>
    private Vector3 Throw()
    {
        anim.PlayAnim("Attack", anim.PlayDefault);
        meteo.Active = true;
        return Transform.Position;
    }

    private void Fly(Vector3 start, Vector3 end, float t) => meteo.Transform.Position = FinalLuciferMeteo.PlaceOnWay(start, end, Bend, t);

    private void Explode(Vector3 place)
    {
        SceneObject explosion = explosionTemplate.Clone();
        explosion.Transform.Position = place;
        explosion.Active = true;
        level.PlaySEInList("Explosion");
    }
}
