/*
 * Lets Abel be dropped on Bocco, which pushes Bocco back and brings up to five desserts down
 * through the callback given to CoStruck.
 */
namespace Tamsel;

/// <summary>Abel bounces off Bocco so hard that more desserts fall.</summary>
public sealed class Level180Abel : DragAndDropUnit
{
    private const int FoodsPerBump = 5;

    public Level180Bocco bocco = null!;
    public SimpleAnimationController anim = null!;
    public ShakeController shake = null!;
    public Level180Controller controller = null!;

    public override void EndDrag()
    {
        if (level.IsPausing || !IsIntersects(bocco.allCol))
        {
            base.EndDrag();
            return;
        }

        IsDragging = false;
        BackToDefaultPosition();
        // Deny refuses from the moment the tongue is held; Abel then just returns to his place.
        if (bocco.Deny())
        {
            level.Announce("Bumped");
            StartRoutine(CoLose());
        }
    }

    private IEnumerator CoLose() => shake.CoStruck(anim, () => controller.FallFood(FoodsPerBump));
}
