/*
 * Keeps the King inactive behind the gate until the gate calls Show, which swaps his silhouette
 * for the figure and lets him be dragged. Releasing him at the door while the level is not pausing
 * starts the closing scene; any other release goes to the base class.
 */
namespace Tamsel;

/// <summary>The King behind the gate. Once it is open, he can be carried to the door of the house.</summary>
public sealed class Level253King : DragAndDropUnit
{
    public SceneObject silhouette = null!;
    public SceneObject king = null!;
    public BoxCollider doorCol = null!;
    public Transform standPos = null!;
    public SimpleAnimationController anim = null!;
    public SceneObject houseParticle = null!;

    public void Show()
    {
        silhouette.Active = IsInactive = false;
        king.Active = houseParticle.Active = true;
        level.Announce("Opened");
    }

    public void Complete() => StartRoutine(CoComplete());

    public override void EndDrag()
    {
        if (IsIntersects(doorCol) && !level.IsPausing)
        {
            // This path skips base.EndDrag, so the flag has to be cleared here.
            IsDragging = false;
            Complete();
        }
        else
        {
            base.EndDrag();
        }
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        StopBGM();
        PlaySound("Solved2");
        Transform.Position = standPos.Position;
        anim.PlayAnimSimple("Sword");
        yield return 0.25f;
        level.PlaySEInList("Sword");
        yield return 0.5f;
        level.CompleteAfter("Solved");
    }
}
