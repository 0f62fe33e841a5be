/*
 * Tests in each frame whether a figure has touched the thorns or a bat, which kills it and reloads
 * the level, or the door, which clears it and has Level59 look for a win. Carrying is bounded
 * separately: UpdateDrag ends the drag as soon as IsGround finds no floor. A dead or cleared
 * figure is not tested again.
 */
namespace Tamsel;

/// <summary>A figure that is carried to the door. It must stay above a floor, and touch neither the thorns nor a bat.</summary>
public class Level59Unit : DragAndDropUnit
{
    private const float RayGap = 0.05f;
    private const float RayLength = 10;

    public BoxCollider thornCol = null!;
    public BoxCollider doorCol = null!;
    public List<Level59Bat> bats = [];

    private bool isDead;

    public bool IsCleared { get; private set; }

    protected SimpleAnimationController anim { get; private set; } = null!;

    public override void Init(Level level)
    {
        base.Init(level);
        anim = Get<SimpleAnimationController>()!;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        return !IsGround();
    }

    public bool IsGround() => HasFloorBelow(-1) || HasFloorBelow(1);

    public virtual void Dead()
    {
        PlaySound("Stupid");
        GameController.Instance.VibrationNope();
        isDead = true;
        SetInputState(false);
        anim.PlayAnim("Dead", level.FailAndReloadLevel);
    }

    protected override void FrameStep()
    {
        if (isDead || IsCleared || level.IsFinished)
        {
            return;
        }

        // Danger is tested before the door, so a figure that touches both at once dies.
        if (IsIntersects(thornCol) || TouchesBat())
        {
            Dead();
        }
        else if (IsIntersects(doorCol))
        {
            PlaySound("Solved");
            GameController.Instance.VibrationPop();
            IsCleared = true;
            level.CancelDrag(this);
            Object.Active = false;
            ((Level59)level).CheckComplete();
        }
    }

    private bool TouchesBat() => Level59Bat.FirstAt(bats, col!) is not null;

    /// <summary>
    /// The ray starts just outside one edge: with a half width of 0.5 it is 0.55 from the centre. A
    /// hit on the figure itself does not count as floor.
    /// </summary>
    private bool HasFloorBelow(float side) =>
        World.Ray(Transform.Position + (Vector3.UnitX * side * (RayGap + col!.Bounds.Extents.X)), -Vector2.UnitY, RayLength, "Floor") is { } hit
        && hit.Collider.Object != Object;
}
