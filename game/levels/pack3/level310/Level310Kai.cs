/*
 * Decides what happens where Kai is dropped: the spider throws him back to the place stored in
 * Init, and Abel is asked for his shield while he still has it. The shield changes hands only if
 * Abel is down, by showing Kai's own shield object and calling RemoveShield.
 */
namespace Tamsel;

/// <summary>Kai, who can carry the shield of the fallen Abel to wherever it is needed.</summary>
public sealed class Level310Kai : DragAndDropUnit
{
    public Level310Shield shield = null!;
    public Level310Abel abel = null!;
    public Level310Enemy enemy = null!;
    public SimpleAnimationController anim = null!;
    public HitEffect hitEffectTemplate = null!;
    public Transform knockBackStartPos = null!;
    public SceneObject sweat = null!;

    private Vector3 startPos;

    public override void Init(Level level)
    {
        base.Init(level);
        startPos = Transform.Position;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (level.IsPausing)
        {
            return;
        }

        // The spider is tested first, so a drop that touches both it and Abel ends in the
        // knock-back.
        if (IsIntersects(enemy.col))
        {
            KnockBack();
        }
        else if (IsIntersects(abel.col!) && abel.IsShield)
        {
            AskForShield();
        }
    }

    public void KnockBack()
    {
        Transform.Position = knockBackStartPos.Position;
        hitEffectTemplate.Object.Clone().Get<HitEffect>()!.Show(Transform.Position, 0.2f, 0.2f, 50);
        anim.PlayAnimSimple("KnockBack", isHandleInputState: false);
        StartRoutine(enemy.CoThrowBack(this, anim, startPos, sweat));
    }

    protected override void TriggerEnterStep(Collider other)
    {
        if (other.Object.Tag == "Arrow" && abel.IsShield)
        {
            level.Announce("Unarmed");
        }
    }

    private void AskForShield()
    {
        if (abel.IsDown)
        {
            shield.Object.Active = true;
            // Clears IsShield, which stops both further requests in EndDrag and the "Unarmed"
            // answer to arrows.
            abel.RemoveShield();
            PlaySound("Solved");
            level.Announce("Default");
        }
        else
        {
            level.Announce("Mine");
        }
    }
}
