namespace Tamsel;

/// <summary>A cliff in which every arrow stays as a step.</summary>
public sealed class Level98ArrowTarget : ArrowTarget
{
    public SceneObject arrowStepTemplate = null!;

    protected override void OnArrowHit()
    {
        SceneObject step = arrowStepTemplate.Clone(Object.Parent);
        step.Active = true;
        step.Transform.Position = hitPoint;
    }
}
