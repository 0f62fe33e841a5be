namespace Tamsel;

/// <summary>Kai's place in the portrait is on Pepe's head. It is there only while Pepe sits on his own place, and takes nobody else.</summary>
public sealed class Level330KaiTarget : Level136TargetPos
{
    public Level136TargetPos pepeTarget = null!;

    private bool IsOpen => pepeTarget.unit?.unitId == pepeTarget.myUnitId;

    public override bool SetUnit(Level136Unit card) => IsOpen && card.unitId == myUnitId && base.SetUnit(card);

    protected override void FrameStep()
    {
        if (!IsOpen && unit is { } kai)
        {
            RemoveUnit();
            kai.BackToList();
        }

        target.Object.Active = IsOpen && unit is null;
    }
}
