/*
 * Each drop of the knight is tested in a fixed order: first the cage, then the mirror, then
 * whether he was merely held too high. A drop on the cage plays the attack, and its end callback
 * swaps the captured Minister for the free one. A drop on the mirror hides the knight, shows the
 * picture of him with it and completes the level.
 */
namespace Tamsel;

/// <summary>Abel, who alone can cut the cage open and take the mirror.</summary>
public sealed class Level53Knight : Level53Unit
{
    public BoxCollider ministerCapturedCol = null!;
    public Level53Minister minister = null!;
    public BoxCollider mirrorCol = null!;
    public SceneObject knightWithMirror = null!;
    public SimpleAnimationController anim = null!;

    private bool isMinisterReleased;
    private bool isFinished;
    private float dragStartX;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        dragStartX = Transform.Position.X;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        // Dropped level with or to the right of where the drag began, he is turned by 180 degrees:
        // from x 2 to x 5 gives 180, from 2 to 1 gives 0.
        Transform.LocalAngles = new Vector3(0, Transform.Position.X >= dragStartX ? 180 : 0, 0);
        if (!isMinisterReleased && IsIntersects(ministerCapturedCol))
        {
            anim.PlayAnim("Attack", OnAttacked, isHandleInputState: true);
            PlaySound("Swing2");
            // Set at once and not in OnAttacked, because the cage stays active until the attack
            // ends and another drop on it must not start a second attack.
            isMinisterReleased = true;
        }
        else if (!isFinished && IsIntersects(mirrorCol))
        {
            TakeMirror();
        }
        else if (Transform.Position.Y >= dragStartY + liftHeight && MathF.Abs(Transform.Position.X - mirrorCol.Bounds.Center.X) < rect.Size.X)
        {
            level.Announce("TooHigh");
        }
    }

    private void OnAttacked()
    {
        PlaySound("Solved2");
        anim.PlayDefault();
        ministerCapturedCol.Object.Active = false;
        minister.Object.Active = true;
        GameController.Instance.VibrationNope();
        level.Announce("Freed");
    }

    private void TakeMirror()
    {
        PlaySound("PickItem");
        GameController.Instance.VibrationNope();
        isFinished = true;
        mirrorCol.Object.Active = false;
        knightWithMirror.Active = true;
        level.CompleteAfter("Minutes");
        Object.Active = false;
    }
}
