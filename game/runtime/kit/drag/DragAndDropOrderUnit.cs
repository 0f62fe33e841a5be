namespace Tamsel;

/// <summary>A thing of several pictures, all of which come to the front while it is dragged.</summary>
public class DragAndDropOrderUnit : DragAndDropUnit
{
    public int defaultOrder;
    public int dragOrder = 100;

    /// <summary>Whether its particles are renumbered too, in front of its pictures.</summary>
    public bool containsParticle;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        IsDragging = true;
        Sort(dragOrder);
    }

    public override void EndDrag()
    {
        base.EndDrag();
        Sort(defaultOrder);
    }

    /// <summary>Ends the drag and moves it back to its start, without checking the drop.</summary>
    public void EndDragNoSound()
    {
        IsDragging = false;
        BackToDefaultPosition();
        Sort(defaultOrder);
    }

    private void Sort(int order)
    {
        if (containsParticle)
        {
            GameController.Instance.SortSpritesAndParticles(Object, order, isParticleBack: false);
        }
        else
        {
            GameController.Instance.SortSprites(Object, order);
        }
    }
}
