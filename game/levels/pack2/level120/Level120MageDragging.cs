/*
 * Carries the mage to the gate and settles the level there. The standing mage is hidden while this
 * one is held; a drop off the gate, or during a pause, swaps them back. A drop on the gate reads
 * IsNight once and starts one of two coroutines, which both shut off input and fade him out before
 * the level is won or failed.
 */
namespace Tamsel;

/// <summary>The mage while he is carried. Dropped on the gate, he gets through at night and is thrown out by day.</summary>
public sealed class Level120MageDragging : DragAndDropUnit
{
    private const float FadeTime = 1;

    public BoxCollider gateCol = null!;
    public List<SimpleAnimationController> enemies = [];

    /// <summary>The standing mage, whose place he takes.</summary>
    public SceneObject mage = null!;

    /// <summary>His pictures.</summary>
    public List<SpriteRenderer> sr = [];
    public Level120Controller controller = null!;

    /// <summary>His place and his size in the gate.</summary>
    public Vector3 targetPos;
    public float targetScale = 1;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        mage.Active = false;
    }

    public override void EndDrag()
    {
        if (IsIntersects(gateCol) && !level.IsPausing)
        {
            // This path skips base.EndDrag, so the flag is cleared here.
            IsDragging = false;
            StartRoutine(controller.IsNight ? CoSuccess() : CoFailed());
            return;
        }

        base.EndDrag();
        mage.Active = true;
        Object.Active = false;
        PlaySound("Reset");
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        SetOpacity(1);
    }

    private IEnumerator CoSuccess()
    {
        Begin("Solved2");
        Transform.Position = targetPos;
        Transform.LocalScale = new Vector3(targetScale);
        yield return CoFade();
        level.CompleteAfter("Through");
    }

    private IEnumerator CoFailed()
    {
        Begin("Shock");
        level.Announce("ThrownOut");
        enemies.ForEach(enemy => enemy.PlayAnimSimple("Attack", false));
        yield return CoFade();
        level.FailAndReloadLevel();
    }

    private void Begin(string sound)
    {
        PlaySound(sound);
        GameController.Instance.VibrationNope();
        SetInputState(false);
    }

    /// <summary>
    /// Opacity falls as t rises, so t = 0.25 gives 0.75; the clamp keeps a last step beyond 1 from
    /// going below 0.
    /// </summary>
    private IEnumerator CoFade() => GameController.Instance.CoTimeAction(FadeTime, t => SetOpacity(1 - Math.Clamp(t, 0, 1)));

    private void SetOpacity(float value) => sr.ForEach(picture => picture["_MixOpacity"] = value);
}
