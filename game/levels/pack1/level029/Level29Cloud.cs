namespace Tamsel;

/// <summary>A cloud before the sun, which gets thinner with each rub. A mere touch puts it out of temper.</summary>
public sealed class Level29Cloud : RubbingUnit
{
    private int rubsBefore;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        rubsBefore = currentRubCount;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isGone = base.UpdateDrag(point, offset);
        sprite!["_MixOpacity"] = 1 - ((float)currentRubCount / rubCount);
        return isGone;
    }

    public override void EndDrag()
    {
        if (currentRubCount == rubsBefore)
        {
            StartAction(1, null);
        }

        base.EndDrag();
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        sprite!["_MixOpacity"] = 1;
    }
}
