namespace Tamsel;

/// <summary>The place of a cannon: under a column, or where a new one waits.</summary>
public class DefenseGameGrid : SceneComponent
{
    public Cell pos;

    /// <summary>Where a cannon can be dropped.</summary>
    public BoxCollider col = null!;
    public SpriteHighlight highlight = null!;

    /// <summary>Lights the column while a cannon is held over it.</summary>
    public SceneObject? aim;

    public int line => pos.X;

    protected override void CreateStep() => highlight.StopHighlight();
}
