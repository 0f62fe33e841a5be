namespace Tamsel;

/// <summary>Lets an effect flash up here and there in an area.</summary>
public sealed class ShiningEffect : SceneComponent
{
    public BoxCollider targetCol = null!;
    public SceneObject fxTemplate = null!;

    /// <summary>The least and the most seconds from one to the next.</summary>
    public float minInterval = 0.2f;
    public float maxInterval = 1;

    private float nextTime;

    public bool IsActive { get; set; } = true;

    /// <summary>Shows a copy of a template somewhere in an area.</summary>
    internal static void Spawn(SceneObject template, SceneObject parent, Bounds area)
    {
        SceneObject copy = template.Clone(parent);
        Chance chance = World.Current.Decoration;
        copy.Transform.Position = new Vector3(chance.Range(area.Min.X, area.Max.X), chance.Range(area.Min.Y, area.Max.Y), 0);
        copy.Active = true;
    }

    protected override void StartStep() => Next();

    protected override void FrameStep()
    {
        nextTime -= IsActive ? World.FrameTime : 0;
        if (IsActive && nextTime <= 0)
        {
            Spawn(fxTemplate, Object, targetCol.Bounds);
            Next();
        }
    }

    private void Next() => nextTime = World.Decoration.Range(minInterval, maxInterval);
}
