namespace Tamsel;

/// <summary>Sits on the close-up of a door puzzle, and leads from the puzzle back to its <see cref="DoorPuzzleController"/>.</summary>
public class DoorPuzzle : SceneComponent
{
    public DoorPuzzleController controller = null!;

    /// <summary>Called once by the solved puzzle.</summary>
    /// <param name="doorTime">Seconds from the opening of the door to the victory.</param>
    public virtual void Complete(float doorTime)
    {
        controller.StayInCloseUp();
        controller.Complete(doorTime);
    }
}
