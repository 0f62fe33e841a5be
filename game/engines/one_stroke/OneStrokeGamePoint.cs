namespace Tamsel;

/// <summary>A dot of a <see cref="OneStrokeGame"/>.</summary>
public sealed class OneStrokeGamePoint : LineSnapPoint
{
    /// <summary>The dots that an edge joins it to. A scene needs to write each edge at only one of its ends.</summary>
    public List<OneStrokeGamePoint> nexts = [];
}
