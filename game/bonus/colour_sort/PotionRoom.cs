namespace Tamsel;

/// <summary>The room in which some stages of the colour sort are played: its scenery and cabinet are on this object, and it has the boards for the tubes.</summary>
public sealed class PotionRoom : SceneComponent
{
    public Sprite shelf = null!;

    /// <summary>What lies in the place of the third row while there is none.</summary>
    public SceneObject clutter = null!;
}
