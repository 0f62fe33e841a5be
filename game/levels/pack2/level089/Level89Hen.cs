/*
 * Moves the hen round a closed loop of points, one leg per moveTime, until a drag interrupts her.
 * StartStep puts her on the first point, and FrameStep advances the leg and calls Next at its end.
 * A drag only pauses this through isMoving; EndDrag then either finishes the level at the nest or
 * resumes the walk, with a possible meal handed over to henEating.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>Walks her round until she is carried to her nest or, for the star, to the spilt corn.</summary>
public sealed class Level89Hen : DragAndDropUnit
{
    private const int WalkingOrder = 8;
    private const int CarriedOrder = 100;

    /// <summary>Her round; the first point follows the last.</summary>
    public List<Transform> movePoints = [];
    public SimpleAnimationController anim = null!;
    public SceneObject shadow = null!;
    public Sound chirpSound = null!;
    public BoxCollider myCol = null!;

    /// <summary>The nest.</summary>
    public BoxCollider targetCol = null!;
    public SimpleAnimationController completeAnim = null!;

    /// <summary>Her picture, which turns to where she walks.</summary>
    public SceneObject body = null!;

    /// <summary>Seconds from one point to the next.</summary>
    public float moveTime = 3;

    /// <summary>Enabled only while there is corn to eat.</summary>
    public BoxCollider foodCol = null!;
    public Level89HenEating henEating = null!;

    private bool isMoving = true;
    /// <summary>
    /// Starts at -1 so that the first call of Next lands on point 0.
    /// </summary>
    private int idx = -1;
    private Vector3 startPos;
    private Vector3 targetPos;
    private float t;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        isMoving = false;
        anim.PlayAnimSimple("Fly");
        shadow.Active = false;
        SoundManager.Instance.PlaySE(chirpSound);
        base.StartDrag(point, offset);
        level.SortSprites(Object, CarriedOrder);
    }

    public override void EndDrag()
    {
        base.EndDrag();
        // The nest is tested first, so a drop that touches both nest and corn completes the level.
        if (myCol.Bounds.Overlaps(targetCol.Bounds))
        {
            SetInputState(false);
            completeAnim.Object.Active = true;
            completeAnim.PlayAnim("Complete", LevelComplete);
            Object.Active = false;
            return;
        }

        // Comes before the corn test, so that isMoving, shadow and sorting are already set for
        // walking when henEating shows her again.
        WalkOn();
        if (level.IsStarMode && foodCol.Enabled && myCol.Bounds.Overlaps(foodCol.Bounds))
        {
            foodCol.Enabled = false;
            henEating.PlayAnim();
            Object.Active = false;
        }
    }

    protected override void StartStep()
    {
        base.StartStep();
        Next();
    }

    protected override void FrameStep()
    {
        if (!isMoving)
        {
            return;
        }

        t += World.FrameTime;
        // The progress of the leg survives a drag, so she jumps back to her path from wherever she
        // was dropped: with t at 1.5 of 3 she is midway again.
        Transform.Position = Vector3.Lerp(startPos, targetPos, MathF.Min(t / moveTime, 1));
        if (t >= moveTime)
        {
            Next();
        }
    }

    private void Next()
    {
        // Needs at least one point, as a remainder by zero throws. With three points, idx 2 walks
        // towards point 0.
        idx = (idx + 1) % movePoints.Count;
        Transform.Position = startPos = movePoints[idx].Position;
        targetPos = movePoints[(idx + 1) % movePoints.Count].Position;
        body.Transform.LocalAngles = new Vector3(0, startPos.X < targetPos.X ? 0 : 180, 0);
        t = 0;
    }

    private void WalkOn()
    {
        isMoving = true;
        anim.PlayAnimSimple("Default");
        shadow.Active = true;
        level.SortSprites(Object, WalkingOrder);
    }
}
