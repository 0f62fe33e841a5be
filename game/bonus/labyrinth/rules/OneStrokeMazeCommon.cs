namespace Corvane;

/// <summary>The choices in the labyrinth's files, which store their numbers.</summary>
public static class OneStrokeMazeCommon
{
    /// <summary>What stands on a cell. None, Blank and Fixed all leave it empty.</summary>
    public enum Type
    {
        None,
        Player,
        Goal,
        Blank,
        Fixed,
        Enemy,
        Sword,
        Gem,
        Trap,
        Switch,
        OneWay,
        Key,
        GoalLocked,
        Treasure,
        Warp,
    }

    public enum FloorType
    {
        Blank = -1,
        Normal,
        Fixed,
    }

    public enum Dir
    {
        Top,
        Right,
        Bottom,
        Left,
    }
}
