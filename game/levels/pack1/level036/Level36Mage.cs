using Platform.Sounds;

namespace Tamsel;

/// <summary>Gordon in the flood. With his stick he can draw a spell, with the book he can look it up, and on the pot he has more time.
/// The scene answers each item with the state "Stick" or "Book".</summary>
public sealed class Level36Mage : WaterTarget
{
    public Level36Water waterController = null!;

    /// <summary>The pot. Its place is where his feet come to stand.</summary>
    public BoxCollider standTarget = null!;
    public PopupUnit popupBook = null!;

    /// <summary>Where a touch opens the book in his hand.</summary>
    public BoxCollider bookCol = null!;
    public Level36LineDrawer lineDrawer = null!;

    /// <summary>The parts of the figure that are shown when he has got them.</summary>
    public SceneObject heldStick = null!;
    public SceneObject heldBook = null!;
    public Sound magicSound = null!;

    private static readonly Vector2 WaterRangeOnPot = new(-4.5f, 0);

    private bool isOnPot;
    private bool isBook;
    private bool isOpenBook;

    public void OnItem(Level36FloatingItem item)
    {
        if (item.type == Level36FloatingItem.Type.Book)
        {
            heldBook.Active = isBook = true;
        }
        else
        {
            heldStick.Active = true;
            lineDrawer.IsInactive = false;
        }

        level.Announce(item.type.ToString());
        PlaySound("Solved");
        GameController.Instance.VibrationPop();
    }

    public void DoMagic()
    {
        PlayAnim("Magic");
        SoundManager.Instance.PlaySE(magicSound);
        GameController.Instance.VibrationNope();
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        isOpenBook = isBook && bookCol.Bounds.Contains(point);
        if (isOpenBook)
        {
            popupBook.StartAction(0, this);
        }
        else
        {
            base.StartDrag(point, offset);
            PlayAnim("Fall");
        }
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => isOpenBook || base.UpdateDrag(point, offset);

    public override void EndDrag()
    {
        if (isOpenBook)
        {
            return;
        }

        base.EndDrag();
        PlayAnim("Default");
        if (!isOnPot && IsIntersects(standTarget))
        {
            StepOnPot();
        }
    }

    private void StepOnPot()
    {
        SetPosition(standTarget.Transform.Position);
        isOnPot = true;
        actionTrigger!.IsActive = false; // from now on every drop sends him back to the pot
        waterYRange = WaterRangeOnPot;
        waterController.FinishRatio = 1;
        PlaySound("Solved");
    }
}
