/*
 * Decides what Abel's drop on Lucifer does and times the outcome. EndDrag picks one of two
 * routines by asking the level whether each slot is filled. CoMiss gives control back to the
 * player, while CoFinalAttack keeps input off and hands over to the level's closing scene. Both
 * pace Lucifer's reactions by their own waits.
 */
namespace Tamsel;

/// <summary>Abel, who sweats until all his friends are behind him.</summary>
public sealed class Level331Abel : DragAndDropUnit
{
    /// <summary>The glint of a sword that is sure of itself.</summary>
    public SceneObject swordFlash = null!;
    public SceneObject sweat = null!;
    public Level331Lucifer lucifer = null!;
    public SceneObject luciferSoul = null!;
    public SimpleAnimationController anim = null!;
    public SceneObject finalSwordEffect = null!;

    private const float SoulHeight = 18;
    private const float SoulTime = 4;

    private Level331 Battle => (Level331)level;

    public void SetBrave() => (swordFlash.Active, sweat.Active) = (true, false);

    public override void EndDrag()
    {
        // A drop during a pause does not count as a strike.
        bool isStriking = !level.IsPausing && IsIntersects(lucifer.col); // before he is sent home
        base.EndDrag();
        if (isStriking)
        {
            StartRoutine(Battle.IsAllCharacterSupport ? CoFinalAttack() : CoMiss());
        }
    }

    /// <summary>
    /// Input is off for about a second (0.3 + 0.3 + 0.4), so no second strike can start meanwhile.
    /// The sweat returns at the end, as he is still alone.
    /// </summary>
    private IEnumerator CoMiss()
    {
        level.SetInputState(false);
        sweat.Active = false;
        anim.PlayAnim("Miss", anim.PlayDefault);
        yield return 0.3f;
        lucifer.Attack();
        yield return 0.3f;
        level.PlaySEInList("Miss");
        yield return 0.4f;
        sweat.Active = true;
        level.SetInputState(true);
        level.Announce("Alone");
    }

    /// <summary>
    /// The waits set the order: the friends appear, the sword's glow grows, the friends fade, and
    /// Lucifer falls about 3.7 seconds in. Changing one wait shifts all that follows.
    /// </summary>
    private IEnumerator CoFinalAttack()
    {
        level.SetInputState(false);
        anim.PlayAnim("FinalAttack", null);
        sweat.Active = swordFlash.Active = false;
        SoundManager.Instance.StopBGM();
        level.PlaySEInList("Jump");
        yield return 0.5f;
        Battle.ShowCharacters();
        level.PlaySEInList("ShowCharas");
        yield return 1f;
        lucifer.Upset();
        finalSwordEffect.Active = true;
        level.PlaySEInList("Energy");
        // The glow grows from half size to one and a half; at t = 0.5 its scale is 1. The cap
        // stops it from growing past the end.
        yield return GameController.Instance.CoTimeAction(
            1, t => finalSwordEffect.Transform.LocalScale = Vector3.One * float.Lerp(0.5f, 1.5f, MathF.Min(t, 1)));
        yield return 0.5f;
        Battle.HideCharacters();
        yield return 0.5f;
        finalSwordEffect.Active = false;
        anim.PlayAnimSimple("FinalAttack2", isHandleInputState: false);
        level.PlaySEInList("FinalAttack");
        yield return 0.2f;
        level.PlaySEInList("LuciferDead");
        lucifer.Dead();
        yield return 0.75f;
        luciferSoul.Active = true;
        Vector3 start = luciferSoul.Transform.Position;
        // Only the height changes, so the soul rises straight up from where it was placed.
        Vector3 end = start with { Y = SoulHeight };
        level.PlaySEInList("Soul");
        yield return 0.75f;
        level.Announce("Leaving");
        yield return GameController.Instance.CoTimeAction(
            SoulTime, t => luciferSoul.Transform.Position = Vector3.Lerp(start, end, MathF.Min(t, 1)));
        Battle.ShowCompleteScene();
    }
}
