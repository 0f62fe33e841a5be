/*
 * Shows a goal as open or shut, with Open and Close keeping IsOpen, the door object and the
 * animation in step.
 */
namespace Corvane;

/// <summary>A goal. Its door wears the colour of the gems that open it.</summary>
public class OneStrokeMazeDoor : OneStrokeMazeItem
{
    public SceneObject door = null!;

    public bool IsOpen { get; private set; }

    public void Open()
    {
        (IsOpen, door.Active) = (true, false);
        Play("Open");
    }

    public void Close()
    {
        (IsOpen, door.Active) = (false, true);
        Play("Default");
    }

    public override void FromHistory(OneStrokeMazeHistoryNode node)
    {
        base.FromHistory(node);
        // Only a change plays an animation; a door already in the wanted state is left alone.
        if (node.val == 1 && !IsOpen)
        {
            Open();
        }
        else if (node.val != 1 && IsOpen)
        {
            Close();
        }
    }
}
