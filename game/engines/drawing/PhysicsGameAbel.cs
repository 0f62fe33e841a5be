namespace Tamsel;

/// <summary>Abel in the drawing game. He does not walk: he falls, slides and flies, and wins when he reaches Charlotte.</summary>
public sealed class PhysicsGameAbel : PhysicsGamePlayer
{
    /// <summary>The impulse of a blow.</summary>
    public Vector2 force;
    public SimpleAnimationController anim = null!;
    public SceneObject sweat = null!;
    public BoxCollider charlotteCol = null!;

    public override void SetDirection(bool isMoveRight)
    {
    }

    public override void UpdateMove()
    {
    }

    public void Hit()
    {
        anim.PlayAnimSimple("Knockback");
        rb!.AddImpulse(force);
        sweat.Active = false;
    }

    protected override void FixedStep()
    {
    }

    protected override void FrameStep()
    {
        base.FrameStep();
        if (IsActive && colForBounds.Bounds.Overlaps(charlotteCol.Bounds))
        {
            SetActive(false);
            controller.Complete();
        }
    }
}
