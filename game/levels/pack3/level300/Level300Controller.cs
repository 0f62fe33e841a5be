/*
 * Turns the latest stroke into a sword and plays the fight that its length calls for. Finishing a
 * stroke forges its Level300Line, which measures itself; dropping that line on Abel's hand calls
 * Attack through Level300Abel. Attack picks one of three coroutines, which all begin with
 * CoTakeSword. A fitting sword completes the level, and the other two fail and reload it.
 */
using Tracewell;

namespace Tamsel;

/// <summary>The player draws a sword for Abel, and its length decides the fight. A new line takes the place of the last one.</summary>
public sealed class Level300Controller : PhysicsGameManager
{
    /// <summary>The shortest sword that hits, and the length from which one is too long.</summary>
    public Vector2 detectSwordLen = new(2.5f, 5);
    public Level300Abel abel = null!;
    public HitEffect hitEffect = null!;

    /// <summary>The flash of the Cyclops's own blow.</summary>
    public HitEffect hitEffectMiss = null!;
    public SceneObject cyclopes = null!;
    public SceneObject cyclopesSweat = null!;
    public SimpleAnimationController cyclopesAnim = null!;
    public SimpleAnimationController doorAnim = null!;

    private const int FlashOrder = 20;

    private Level300Line? swordLine;
    /// <summary>
    /// Set when a stroke is finished. Attack reads it without a null check, so a stroke must have
    /// been forged before.
    /// </summary>
    private int lastDrawingIndex = -1;

    public override void OnStartDrawing()
    {
        // The old line goes before the base class starts the new one, while the index still points
        // to it. Before the first stroke the index is -1, and RemoveDrawing is called with that
        // too.
        drawingManager.RemoveDrawing(lastDrawingIndex);
        lastDrawingIndex = -1;
        base.OnStartDrawing();
    }

    public override void OnFinishDrawing()
    {
        units.ForEach(unit => unit.SetActive(true));
        lastDrawingIndex = drawingManager.drawingList.Count - 1;
        Skarn_Drawing stroke = drawingManager.drawingList[lastDrawingIndex];
        swordLine = stroke.Get<Level300Line>()!;
        // Forge sets the length that Attack compares, and makes the line draggable.
        swordLine.Forge(stroke.lineRenderer.Points);
        level.Announce("Drawn");
    }

    /// <summary>
    /// A line turns drawing off while it is held, so that dragging it does not draw another, and on
    /// again when it is dropped away from the hand.
    /// </summary>
    public void SetDisableDrawing(bool disable) => drawingManager.IsInactive = disable;

    /// <summary>
    /// The lower bound is included and the upper one is not: with 2.5 and 5, a length of 2.4 is too
    /// short, 2.5 and 4.9 hit, and 5 is too long.
    /// </summary>
    public void Attack() => StartRoutine(
        swordLine!.length < detectSwordLen.X ? CoMissShort() : swordLine.length >= detectSwordLen.Y ? CoMissLong() : CoAttack());

    private IEnumerator CoAttack()
    {
        yield return CoTakeSword("Solved2");
        abel.anim.PlayAnim("Attack", abel.anim.PlayDefault);
        yield return 0.8f;
        Strike(hitEffect, cyclopes);
        yield return 1f;
        doorAnim.PlayAnimSimple("Open");
        level.PlaySEInList("Door");
        level.Announce("Solved");
        yield return 1f;
        level.Complete();
    }

    private IEnumerator CoMissLong()
    {
        yield return CoTakeSword("Solved");
        abel.anim.PlayAnimSimple("Miss");
        level.Announce("TooLong");
        yield return 0.7f;
        level.PlaySEInList("Miss");
        yield return 0.5f;
        level.FailAndReloadLevel();
    }

    private IEnumerator CoMissShort()
    {
        yield return CoTakeSword("Solved");
        abel.anim.PlayAnimSimple("AttackShort");
        yield return 0.8f;
        // CoTakeSword has just made the Cyclops sweat; that ends here, before he strikes back.
        cyclopesSweat.Active = false;
        cyclopesAnim.PlayAnimSimple("Attack");
        yield return 0.5f;
        Strike(hitEffectMiss, abel.Object);
        yield return 1f;
        drawingManager.RemoveDrawingAll();
        level.FailAndReloadLevel();
    }

    /// <summary>
    /// Shared opening of all three fights. It turns input off, so no new stroke or drag can
    /// interfere, and moves the sweat from Abel to the Cyclops.
    /// </summary>
    private IEnumerator CoTakeSword(string sound)
    {
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE(sound);
        level.SetInputState(false);
        level.Announce("Armed");
        yield return 0.5f;
        (cyclopesSweat.Active, abel.sweat.Active) = (true, false);
    }

    /// <summary>
    /// The victim must carry a NoiseDead, or this throws.
    /// </summary>
    private static void Strike(HitEffect flash, SceneObject victim)
    {
        flash.Show(flash.Transform.Position, 0, 1, FlashOrder);
        level.PlaySEInList("Attack");
        victim.Get<NoiseDead>()!.Dead(1, 0, isSetInactive: false);
    }
}
