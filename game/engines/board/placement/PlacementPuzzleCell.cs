namespace Tamsel;

/// <summary>A tile of a <see cref="PlacementPuzzle"/>.</summary>
public sealed class PlacementPuzzleCell : SceneComponent
{
    public Cell Pos;

    /// <summary>Its lit look.</summary>
    public SceneObject floorOn = null!;

    /// <summary>Shown while the dragged figure would light it.</summary>
    public SceneObject highlight = null!;

    /// <summary>The mark of a tile that must be lit.</summary>
    public SceneObject symbol = null!;
    public bool IsAnswer;

    /// <summary>How many figures light it.</summary>
    public int NumUnit { get; set; }

    public bool IsOn { get; private set; }

    public void SetOn(bool on) => floorOn.Active = IsOn = on;

    public void ShowHighlight(bool on) => highlight.Active = on;

    protected override void StartStep() => symbol.Active = IsAnswer;
}
