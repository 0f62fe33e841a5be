namespace Tamsel;

/// <summary>Somebody who can be seated on a board of 4 x 4 seats.</summary>
public sealed class Level7Unit : DragAndDropUnit
{
    public static readonly Cell Nowhere = new(-1, -1);

    /// <summary>The seat it has taken.</summary>
    public Cell pos = Nowhere;

    public override void EndDrag()
    {
        IsDragging = false;
        if (!Detect() && IsBackToPosition)
        {
            BackToDefaultPosition();
            SoundManager.Instance.PlaySE("Reset");
            pos = Nowhere;
        }

        if (isDefaultInactive)
        {
            Object.Active = false;
        }
    }
}
