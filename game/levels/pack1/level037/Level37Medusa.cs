using Platform.Sounds;

namespace Tamsel;

/// <summary>Medusa looks at her caller when the hourglass has run out. A bright shield sends the look back. She lashes out at whoever disturbs
/// her, and the sand stands still while the knight is held.</summary>
public sealed class Level37Medusa : Unit
{
    /// <summary>Plays "Beam" or "Mirrorred".</summary>
    public SimpleAnimationController beam = null!;
    public Level37MirrorShield shield = null!;

    /// <summary>His <see cref="SimpleAnimationController"/> plays "Stoned".</summary>
    public DragAndDropUnit knight = null!;
    public Sound MagicSound = null!;
    public Sound BeamSound = null!;
    public Sound StoneSound = null!;

    /// <summary>The two heaps in the hourglass, which show how much of the time has passed.</summary>
    public List<ScaleHandler> sand = [];

    private const float TimeToBeam = 7;
    private const float StareSeconds = 0.8f;
    private const float StoneSeconds = 1;

    private float time;
    private bool isAttacking;
    private bool isActionEnd;

    private SimpleAnimationController anim => field ??= Get<SimpleAnimationController>()!;

    public override void StartAction(int id, Unit? invoker)
    {
        isAttacking = true;
        anim.PlayAnim("Attack", OnAttacked);
    }

    protected override void FrameStep()
    {
        if (isActionEnd || knight.IsDragging)
        {
            return;
        }

        time += World.FrameTime;
        foreach (ScaleHandler heap in sand)
        {
            heap.UpdateScale(MathF.Min(time / TimeToBeam, 1));
        }

        if (time >= TimeToBeam && !isAttacking)
        {
            knight.IsInactive = isActionEnd = true;
            SetInputState(false);
            anim.PlayAnimSimple("Beam", isHandleInputState: false);
            StartRoutine(CoBeam());
        }
    }

    private void OnAttacked()
    {
        isAttacking = false;
        anim.PlayDefault();
    }

    private IEnumerator CoBeam()
    {
        StopBGM();
        SoundManager.Instance.PlaySE(MagicSound);
        yield return StareSeconds;

        beam.PlayAnim(shield.IsComplete ? "Mirrorred" : "Beam", shield.IsComplete ? Complete : Beamed);
        SoundManager.Instance.PlaySE(BeamSound);
    }

    private void Beamed() => Petrify(knight.Get<SimpleAnimationController>()!, level.FailAndReloadLevel);

    private void Complete() => Petrify(anim, level.Complete);

    private void Petrify(SimpleAnimationController victim, Action end)
    {
        victim.PlayAnimSimple("Stoned", isHandleInputState: false);
        SoundManager.Instance.PlaySE(StoneSound);
        GameController.Instance.DelayedAction(end, StoneSeconds);
    }
}
