namespace Tamsel;

/// <summary>A tile of the <see cref="FourPictureGame"/>.</summary>
public sealed class FourPictureSymbol : DragAndDropOrderUnit
{
    public FourPictureGame controller = null!;

    /// <summary>Its raised edge, shown while it is dragged.</summary>
    public SceneObject thickness = null!;

    /// <summary>The number of the place at which it lies.</summary>
    public int Pos;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        defaultPos = Transform.LocalPosition;
        thickness.Active = true;
        base.StartDrag(point, offset);
        SoundManager.Instance.PlaySE("Switch2");
    }

    public override void EndDrag()
    {
        thickness.Active = false;
        if (level.IsPausing || !controller.CheckSwapSymbol(this))
        {
            base.EndDrag();
            return;
        }

        IsDragging = false;
        GameController.Instance.SortSprites(Object, defaultOrder);
        SoundManager.Instance.PlaySE("Switch3");
        if (!controller.CheckComplete())
        {
            level.Announce(controller.AreSymbolsRight ? "TilesRight" : "Swapped");
        }
    }
}
