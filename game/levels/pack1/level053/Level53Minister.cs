namespace Tamsel;

/// <summary>The Minister, who takes the minutes while somebody stands on him.</summary>
public sealed class Level53Minister : Level53Friend
{
    public SceneObject normalUnit = null!;
    public SceneObject stackedUnit = null!;

    private bool isStacked;

    protected override void FixedStep()
    {
        base.FixedStep();
        if (!IsDragging && IsStacked() != isStacked)
        {
            isStacked = !isStacked;
            (stackedUnit.Active, normalUnit.Active) = (isStacked, !isStacked);
        }
    }
}
