namespace Tamsel;

/// <summary>A cloud before the sun, which gets thinner with each rub.</summary>
public sealed class Level29Cloud : RubbingUnit
{
    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isGone = base.UpdateDrag(point, offset);
        sprite!["_MixOpacity"] = 1 - ((float)currentRubCount / rubCount);
        return isGone;
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        sprite!["_MixOpacity"] = 1;
    }
}
