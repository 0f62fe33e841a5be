namespace Tamsel;

/// <summary>The ocarina, which Charlotte plays as soon as she gets it.</summary>
public sealed class Level177Ocarina : DragAndDropOrderUnit
{
    public Level177Controller controller = null!;
    public Level177Princess princess = null!;

    public override void EndDrag()
    {
        if (level.IsPausing || !princess.Object.Active || !IsIntersects(princess.col!))
        {
            base.EndDrag();
            return;
        }

        controller.PlayOcarina();
        Object.Active = false;
    }
}
