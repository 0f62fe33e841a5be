namespace Tamsel;

/// <summary>Anything that stands on a cell of a <see cref="MirrorMaze"/>.</summary>
public class MirrorMazeObject : SceneComponent
{
    public Type type;

    /// <summary>The door of a switch.</summary>
    public MirrorMazeObject? targetObject;

    /// <summary>What is seen of a closed door, or of a switch that is off.</summary>
    public SceneObject? body;

    /// <summary>An enemy's, with the state "Attack".</summary>
    public SimpleAnimationController? anim;

    /// <summary>What is seen of a switch that is on.</summary>
    public SceneObject? onImage;

    private const int OrdersInRow = 10;

    /// <summary>A wall is only a picture: what blocks is the missing floor.</summary>
    public enum Type
    {
        Wall,
        Player,
        Switch,
        Door,
        Enemy,
    }

    public Cell Pos { get; private set; }

    /// <summary>Whether a door is closed, or a hero alive.</summary>
    public bool IsActive { get; protected set; } = true;

    /// <param name="pos">Its new cell.</param>
    /// <param name="maze">Its board.</param>
    /// <param name="isUpdatePosition">Whether its picture goes there at once.</param>
    public virtual void UpdatePos(Cell pos, MirrorMaze maze, bool isUpdatePosition)
    {
        Pos = pos;
        if (isUpdatePosition)
        {
            Transform.LocalPosition = maze.GridToPoint(pos);
            int inFrontOfItems = type == Type.Player ? OrdersInRow / 2 : 0;
            GameController.Instance.SortSprites(Object, ((maze.gridSize.Y - pos.Y) * OrdersInRow) + inFrontOfItems);
        }
    }

    public void OpenDoor(bool open)
    {
        if (IsActive == open)
        {
            body!.Active = IsActive = !open;
            GameController.Instance.level.PlaySEInList(open ? "OpenDoor" : "CloseDoor");
        }
    }

    public void SwitchOn(bool on) => (body!.Active, onImage!.Active) = (!on, on);

    public void Attack() => anim?.PlayAnimSimple("Attack");
}
