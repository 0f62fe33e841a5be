namespace Corvane;

/// <summary>One of the things that happen in a move, for the board to show.</summary>
/// <param name="What">What the walker does, or meets.</param>
/// <param name="Pos">Where.</param>
/// <param name="After">The position when it has happened.</param>
public readonly record struct OneStrokeMazeBeat(OneStrokeMazeBeat.Kind What, Cell Pos, OneStrokeMazeHistory After)
{
    public enum Kind
    {
        Attack,
        OpenDoor,
        OpenTreasure,
        Walk,
        Fall,
        Gem,
        Goal,
        Sword,
        Key,
        Trapped,
        Switch,
        OneWay,
        Warp,
    }
}
