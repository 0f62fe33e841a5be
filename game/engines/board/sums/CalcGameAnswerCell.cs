namespace Tamsel;

/// <summary>A blank in a sum of a <see cref="CalcGameController"/>. It holds one tile.</summary>
public sealed class CalcGameAnswerCell : SceneComponent
{
    public BoxCollider col = null!;

    public int num { get; set; }

    /// <summary>Whether a tile lies in it.</summary>
    public bool isNum { get; set; }
}
