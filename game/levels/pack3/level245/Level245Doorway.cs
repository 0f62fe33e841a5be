namespace Tamsel;

/// <summary>The door behind the portraits. It opens once none of them is left hanging before it.</summary>
public sealed class Level245Doorway : DoorPuzzle
{
    public BoxCollider doorCol = null!;

    protected override void FrameStep()
    {
        Level level = GameController.Instance.level;
        if (!level.disableInput && !level.IsDragging && IsFree())
        {
            Enabled = false;
            level.PlaySound("Solved2");
            Complete(1);
        }
    }

    private bool IsFree()
    {
        foreach (Level245Picture picture in ((Level245Controller)controller).pictures)
        {
            if (picture.IsIntersects(doorCol))
            {
                return false;
            }
        }

        return true;
    }
}
