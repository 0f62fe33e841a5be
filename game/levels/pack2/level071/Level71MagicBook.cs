namespace Tamsel;

/// <summary>The book that Gordon has dropped. A tap opens it, and he takes it back when it is brought to him.</summary>
public sealed class Level71MagicBook : Level71Unit
{
    /// <summary>The longest drag that still is a tap.</summary>
    private const float popupDetectLen = 0.2f;

    public Level71MagicBookPopup popup = null!;
    public Level71Mage mage = null!;

    public void Show(Transform t)
    {
        (Transform.Position, Transform.Rotation) = (t.Position, t.Rotation);
        Object.Active = true;
        controller.SortTargetUnits();
    }

    public void Hide() => Object.Active = false;

    public override void EndDrag()
    {
        if (mage.col!.Bounds.Contains(Transform.Position))
        {
            mage.SetBook();
            Hide();
            return;
        }

        base.EndDrag();
        if (draggingLength <= popupDetectLen && !level.IsPausing)
        {
            popup.Open(0);
        }
    }
}
