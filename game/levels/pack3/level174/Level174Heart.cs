/*
 * A heart that Level174AbelAndPrincess shows and hides by taps, and that starts the ending when it
 * is released on targetCol. Released elsewhere, or during a pause, it is left to the base class.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The heart of the pair, which belongs into the top of the bower.</summary>
public sealed class Level174Heart : DragAndDropUnit
{
    public BoxCollider targetCol = null!;
    public Level174Controller controller = null!;
    public Sound popSound = null!;
    public Sound hideSound = null!;

    public void Show()
    {
        Object.Active = true;
        SoundManager.Instance.PlaySE(popSound);
    }

    public void Hide()
    {
        Object.Active = false;
        SoundManager.Instance.PlaySE(hideSound);
    }

    public override void EndDrag()
    {
        if (level.IsPausing || !IsIntersects(targetCol))
        {
            base.EndDrag();
            return;
        }

        IsDragging = false;
        // Must precede BackToDefaultPosition, which then centres the heart at x 0 on its usual
        // height.
        defaultPos = defaultPos with { X = 0 };
        Transform.LocalScale = Vector3.One;
        BackToDefaultPosition();
        controller.Complete();
    }
}
