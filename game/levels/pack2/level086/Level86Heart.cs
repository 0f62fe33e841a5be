/*
 * Each drop that hits the knight or, in star mode, the star's zone starts one routine, and both go
 * through Burst, which locks input and hides the heart. The recovery then fills the gauge over
 * several frames and gives input back, while the other swaps the goblin's two objects and starts
 * the star. Nothing clears isUsed, so the heart works once.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The gingerbread heart. It refills the knight's gauge or, in star mode, wakes the fallen goblin who lies on the star. Its trigger must
/// accept both drops, or it is sent home before they are tested.</summary>
public sealed class Level86Heart : DragAndDropUnit
{
    private const float RecoverTime = 2;

    public BoxCollider knightCol = null!;
    public SceneObject particle = null!;
    public UnitParam param = null!;
    public Sound sound = null!;
    public BoxCollider starCol = null!;
    public SceneObject goblinDead = null!;
    public SceneObject goblinWakeup = null!;
    public TouchAndFoundStar star = null!;

    private bool isUsed;

    public override void EndDrag()
    {
        base.EndDrag();
        if (isUsed)
        {
            return;
        }

        // The knight is tested first, so a drop that touches both zones refills his gauge.
        if (IsIntersects(knightCol))
        {
            StartRoutine(CoRecover());
        }
        else if (level.IsStarMode && IsIntersects(starCol))
        {
            StartRoutine(CoStar());
        }
    }

    private void Burst()
    {
        isUsed = true;
        SetInputState(false);
        IsInactive = true;
        sprite!.Enabled = false;
        particle.Active = true;
        SoundManager.Instance.PlaySE(sound);
    }

    private IEnumerator CoRecover()
    {
        Burst();
        yield return null;

        (int start, int add) = (param.hp, param.hpmax - param.hp);
        for (float t = World.FrameTime; t < RecoverTime; t += World.FrameTime)
        {
            // With hp 30 of 100, t = 1 shows 30 + 70 * 1 / 2 = 65; the cast drops fractions.
            param.uiParam.UpdateGauge((int)(start + (add * t / RecoverTime)), param.hpmax);
            yield return null;
        }

        // The loop ends short of the full share and has moved only the gauge, so hp itself is set
        // here.
        param.hp = param.hpmax;
        param.uiParam.UpdateGauge(param.hp, param.hpmax);
        yield return null;
        SetInputState(true);
    }

    private IEnumerator CoStar()
    {
        // Moved before Burst switches it on, so that it appears at the goblin.
        particle.Transform.Position = goblinDead.Transform.Position + new Vector3(0, 0.5f, 0);
        Burst();
        yield return 1.2f;

        goblinDead.Active = false;
        goblinWakeup.Active = true;
        goblinWakeup.GetBelow<SimpleAnimationController>()!.PlayAnimSimple("Wakeup");
        PlaySound("OpenDoor");
        yield return 0.5f;

        PlaySound("Solved");
        star.StartAction(0, null);
    }
}
