namespace Tamsel;

/// <summary>What an arrow passes on its way answers as if it had been touched. The arrow flies on.</summary>
public sealed class Level20Graze : SceneComponent
{
    /// <summary>What is shown where the arrow came in.</summary>
    public SceneObject? splash;

    protected override void TriggerEnterStep(Collider other)
    {
        if (other.Object.Tag != "Arrow")
        {
            return;
        }

        if (splash is not null)
        {
            splash.Transform.Position = other.Transform.Position;
            splash.Active = true;
        }

        Get<TouchReaction>()!.Detect();
    }
}
