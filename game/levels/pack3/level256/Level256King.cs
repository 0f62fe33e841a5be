/*
 * Chooses what follows when the King is dropped: he goes into the nearest picture if his collider
 * meets it, finishes if the final picture is due, and otherwise reaches for the lantern, steps
 * down and starts the scroll.
 */
namespace Tamsel;

/// <summary>The King who follows Charlotte, also into the paintings.</summary>
public sealed class Level256King : CorridorKing
{
    public Level256Controller controller = null!;
    public SceneObject lantern = null!;
    public SceneObject lanternFlame = null!;

    public override void GetLantern()
    {
        base.GetLantern();
        lantern.Active = true;
    }

    protected override void Drop()
    {
        // MinBy gives null for an empty list, so pictures needs an entry until the final one is
        // due.
        Level256Picture nearest = controller.IsFinalPicture ? controller.finalPicture
            : controller.pictures.MinBy(picture => Vector3.Distance(picture.col.Bounds.Center, col!.Bounds.Center))!;
        if (!IsIntersects(nearest.col))
        {
            ReachForLantern();
            StepDown();
            controller.StartScroll(isFinalRoom: false);
        }
        else if (controller.IsFinalPicture)
        {
            controller.Complete();
        }
        else
        {
            controller.GoIntoPicture(nearest);
        }
    }
}
