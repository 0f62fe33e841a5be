namespace Tamsel;

/// <summary>A fireball that hits only ghosts. Blue freezes a live one; red thaws a frozen one and burns a live one.</summary>
public class IceTowerFireball : Fireball
{
    public IceTowerGhostController? ghostController;
    public bool IsBlue;

    protected override bool CheckHit()
    {
        IceTowerGhost? ghost = ghostController?.ghosts.Find(IsHit);
        if (ghost is null)
        {
            return false;
        }

        if (IsBlue)
        {
            ghost.Freeze();
        }
        else if (ghost.IsFrozen)
        {
            ghost.Revive();
        }
        else
        {
            ghost.Dead();
        }

        return true;
    }

    private bool IsHit(IceTowerGhost ghost) => !ghost.IsDead && !(IsBlue && ghost.IsFrozen) && ghost.col.Bounds.Contains(Transform.Position);
}
