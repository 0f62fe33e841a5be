namespace Tamsel;

/// <summary>A torch that becomes a point of the spell when it is lit.</summary>
public sealed class Level332FireTarget : FireTarget
{
    public LineSnapPoint snapPoint = null!;

    public override void OnFire()
    {
        base.OnFire();
        snapPoint.IsActive = true;
    }

    protected override void StartStep() => snapPoint.IsActive = IsFired;
}
