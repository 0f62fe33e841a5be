using Platform.Sounds;

namespace Tamsel;

/// <summary>Two areas of a <see cref="DrawingBoard"/> that a line must join.</summary>
public sealed class ConnectionData
{
    /// <summary>From 1.</summary>
    public int id;

    /// <summary>Its object plays "Joy" once it is joined, if it has a <see cref="SimpleAnimationController"/>.</summary>
    public BoxCollider startCol = null!;
    public BoxCollider goalCol = null!;
    public Color lineColor;
    public Sound? connectedSound;

    /// <summary>Somebody who follows the line to the goal when all pairs are joined.</summary>
    public Transform? walker;

    public CellRect startRect { get; internal set; }

    public CellRect goalRect { get; internal set; }

    public bool IsConnected { get; internal set; }
}
