namespace Tamsel;

/// <summary>A traveller of a <see cref="CrossingBridgePuzzle"/>.</summary>
public sealed class CrossingBridgeUnit : DragAndDropUnit
{
    /// <summary>The minutes that he needs for the bridge.</summary>
    public int Time = 1;

    public Label textTime = null!;

    /// <summary>What holds his figure, and is turned round while he is on the far side.</summary>
    public SceneObject unit = null!;

    /// <summary>The balloon with his minutes.</summary>
    public SceneObject balloon = null!;

    private const int NoPosition = -1;

    public CrossingBridgePuzzle puzzle { get; private set; } = null!;

    public bool IsStartSide { get; private set; } = true;

    /// <summary>Which resting place of the far side he has.</summary>
    public int positionId { get; private set; } = NoPosition;

    /// <summary>Where he rests on the start side, and on the far one.</summary>
    public Vector3 myStartPos { get; private set; }

    public Vector3 myGoalPos { get; private set; }

    public void InitGame(CrossingBridgePuzzle puzzle) => (this.puzzle, myStartPos, textTime.Text) = (puzzle, Transform.LocalPosition, $"{Time}");

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        puzzle.OnStartUnitDrag(this);
    }

    public override void EndDrag()
    {
        IsDragging = false;
        if (!puzzle.OnEndUnitDrag(this))
        {
            Rest();
            level.PlaySound("Reset");
            level.Announce("Misplaced");
        }
    }

    /// <summary>Leaves the torch for his resting place on that side.</summary>
    public void Arrive(bool isStartSide)
    {
        positionId = isStartSide ? NoPosition : puzzle.GetFreeGoalPos();
        IsStartSide = isStartSide;
        myGoalPos = isStartSide ? myGoalPos : puzzle.goalPoses[positionId].LocalPosition;
        Object.Parent = puzzle.world;
        unit.Transform.LocalAngles = new Vector3(0, isStartSide ? 0 : 180, 0);
        Rest();
    }

    /// <summary>Makes his two places the ends of his way off the stage.</summary>
    public void TurnToLeave(float x)
    {
        unit.Transform.LocalAngles = Vector3.Zero;
        (myStartPos, myGoalPos) = (Transform.LocalPosition, Transform.LocalPosition with { X = x });
        Act("Run");
    }

    public void Act(string state) => unit.GetBelow<ClipPlayer>()?.Play(state);

    private void Rest() => Transform.LocalPosition = IsStartSide ? myStartPos : myGoalPos;
}
