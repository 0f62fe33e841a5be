namespace Tamsel;

/// <summary>Gil breathes one flame when he is held still, and that ends the drag.</summary>
public sealed class Level277Gil : DragAndDropUnit
{
    public SpriteOrderByYPosition so = null!;
    public SceneObject fireTemplate = null!;
    public Transform firePos = null!;

    /// <summary>Has the states "FireReady" and "Fire".</summary>
    public SimpleAnimationController anim = null!;

    /// <summary>Whether he faces the way he was moved, and not the middle of the screen.</summary>
    public bool IsLookingByMovedDirection;

    /// <summary>Whether the flame keeps the turn of its template.</summary>
    public bool IsFireNoRotate;

    private const float TurnLength = 0.1f;
    private const int DraggedOrder = 3000;

    private readonly FireBreath breath = new();
    private Vector3 moveStartPos;

    public bool isFireBreathing { get; private set; }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        GameController.Instance.SortSprites(Object, DraggedOrder);
        breath.Begin(Transform.Position);
        moveStartPos = Transform.LocalPosition;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        if (!IsLookingByMovedDirection)
        {
            Turn(); // the player sees where the flame will come
        }

        if (!breath.IsDue(Transform.Position, anim))
        {
            return false;
        }

        BreathFire();
        return true;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (!isFireBreathing)
        {
            anim.PlayDefault();
        }

        so.UpdateOrder();
        Turn();
    }

    public void BreathFire()
    {
        // He turns first, or the flame would be left behind his back.
        Turn();

        // Only he is busy: the bow can be drawn meanwhile.
        isFireBreathing = IsInactive = true;
        anim.PlayAnim("Fire", Relax);
        FireBreath.Blow(this, fireTemplate, firePos, isTurned: !IsFireNoRotate);
        so.UpdateOrder();
    }

    private void Relax()
    {
        isFireBreathing = IsInactive = false;
        anim.PlayDefault();
    }

    private void Turn()
    {
        float moved = Transform.LocalPosition.X - moveStartPos.X;
        if (!IsLookingByMovedDirection || MathF.Abs(moved) > TurnLength)
        {
            bool isLeft = IsLookingByMovedDirection ? moved < 0 : Transform.LocalPosition.X > 0;
            Transform.LocalAngles = new Vector3(0, isLeft ? 180 : 0, 0);
        }
    }
}
