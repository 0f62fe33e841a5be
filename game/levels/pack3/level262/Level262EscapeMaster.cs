namespace Tamsel;

/// <summary>The skeleton master in the basement, who runs to and fro until he is put into the picture.</summary>
public sealed class Level262EscapeMaster : DragAndDropUnit
{
    public SimpleAnimationController anim = null!;
    public PatrolCharacter pc = null!;
    public Level262Controller controller = null!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        pc.IsPausing = true;
        anim.PlayAnim("Drag", null);
        level.PlaySEInList("SkullLaugh");
        level.PlaySEInListLoop(Level262Controller.Rattle);
    }

    public override void EndDrag()
    {
        level.StopSEInListLoop(Level262Controller.Rattle);
        if (!level.IsPausing && IsIntersects(controller.pictureCol))
        {
            controller.MasterEscapeIntoPicture();
            Object.Active = false;
        }
        else
        {
            base.EndDrag();
            anim.PlayDefault();
            pc.SetTarget(); // he runs on from where he was put down
            pc.IsPausing = false;
        }
    }
}
