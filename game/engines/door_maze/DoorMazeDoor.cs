namespace Tamsel;

/// <summary>A door of a room in a <see cref="DoorMazeController"/>. Its place is its threshold.</summary>
public sealed class DoorMazeDoor : SceneComponent
{
    /// <summary>The room behind this door that is the way out of the maze.</summary>
    public const int Exit = 5;

    /// <summary>Its number within its room.</summary>
    public int id;

    /// <summary>The room that it leads to, <see cref="Exit"/>, or 0 while it leads nowhere.</summary>
    public int nextRoomId;

    /// <summary>The number of the door by which one comes out there.</summary>
    public int nextDoorId;
    public BoxCollider col = null!;

    /// <summary>Shown while somebody is about to go through.</summary>
    public SceneObject highlight = null!;
}
