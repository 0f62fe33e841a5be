namespace Tamsel;

/// <summary>One of the small pictures under the soot.</summary>
public sealed class Level284Target
{
    public int id;

    /// <summary>What must be revealed of it: left, bottom, width and height in pixels of the mask.</summary>
    public Vector4 TargetRect;

    /// <summary>The clean picture, which is shown once it counts, and the label in it that tells in which turn it came.</summary>
    public SceneObject? clean;
    public Label? turn;

    public bool IsComplete { get; set; }
}
