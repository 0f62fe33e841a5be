/*
 * Waits to be dropped on Charlotte: a drop that meets princessCol while the level is not paused
 * plays the ending timeline, and any other drop is left to the base class.
 */
namespace Tamsel;

/// <summary>The ocarina from the box. Charlotte plays it until the door gives in.</summary>
public sealed class Level155Ocarina : DragAndDropOrderUnit
{
    private const int EndingMessage = 3007;

    public BoxCollider princessCol = null!;
    public Timeline director = null!;
    public SceneObject completeImage = null!;

    /// <summary>Shown while it is carried.</summary>
    public SceneObject mirrored = null!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        mirrored.Active = true;
    }

    public override void EndDrag()
    {
        mirrored.Active = false;
        if (level.IsPausing || !IsIntersects(princessCol))
        {
            base.EndDrag();
            return;
        }

        // Input stays locked from here on, as nothing in this class gives it back: the callback
        // ends the level once the timeline is over.
        level.SetInputState(false);
        StopBGM();
        GameController.Instance.PlayDirector(director, () =>
        {
            completeImage.Active = true;
            level.CompleteSpecial(EndingMessage);
        });
        Object.Active = false;
    }
}
