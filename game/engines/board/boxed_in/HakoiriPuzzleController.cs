namespace Tamsel;

/// <summary>Long blocks that slide only along their own length. A player's block that is let go on its goal leaves to the right, and the last
/// one wins the level.
/// <para>A scene gives it <see cref="GameBoard.gridSize"/> and <see cref="GameBoard.tileSize"/>, and a <c>board</c> that names each block in
/// the cell of its left or lower end. Blocks begin with <c>use="BoxedInBlock"</c>; their pictures go into its part <c>Load</c>. They are drawn
/// with orders below 0, so the ground belongs in the layer Bg. The level needs the sound "Fixed".</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Moved", "Blocked" when a player's block runs into something, and "Solved". Runs say
/// <c>drag Harbour[1 3] to Harbour[3 3]</c>. Level 142 is an example.</para></summary>
public sealed class HakoiriPuzzleController : GameBoard
{
    /// <summary>A touch that has moved no further than this, in units, is a tap.</summary>
    private const float TapLength = 0.1f;
    private const float LeaveTime = 0.5f;
    private const float DissolveTime = 1;

    private Cell startPos;
    private Vector2 startPoint;
    private bool hasComplained;

    /// <summary>The blocks that are still on the board.</summary>
    public List<HakoiriPuzzlePiece> pieces { get; private set; } = [];

    public HakoiriPuzzlePiece? selectPiece { get; private set; }

    /// <summary>How far the finger has dragged along the block in this touch.</summary>
    public float moveLen { get; private set; }

    // Rules: cells only.

    public HakoiriPuzzlePiece? GetPiece(Cell cell, HakoiriPuzzlePiece? exclusion = null)
    {
        foreach (HakoiriPuzzlePiece piece in pieces)
        {
            if (piece != exclusion && piece.Covers(cell))
            {
                return piece;
            }
        }

        return null;
    }

    public bool EnablePutPiece(Cell origin, HakoiriPuzzlePiece block) =>
        block.Poses(origin).All(cell => IsInBoard(cell) && GetPiece(cell, block) is null);

    /// <summary>Takes a player's block that covers its goal off the board, and returns whether it did.</summary>
    public bool CheckGoal(HakoiriPuzzlePiece block)
    {
        if (!block.IsPlayer || !block.Covers(block.GoalPos))
        {
            return false;
        }

        pieces.Remove(block);
        StartRoutine(CoGoal(block));
        return true;
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        pieces = Object.GetAllBelow<HakoiriPuzzlePiece>();
        pieces.ForEach(block => Put(block, PointToGrid(block.Transform.LocalPosition)));
    }

    // Finger: from a touch to a way along a block.

    protected override void FrameStep()
    {
        base.FrameStep();
        if (!isTouching && selectPiece is not null)
        {
            Put(selectPiece, startPos); // a pause takes the move back
            selectPiece = null;
        }
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        (selectPiece, moveLen, startPoint, hasComplained) = (GetPiece(PointToGrid(touchPt)), 0, touchPt, false);
        if (selectPiece is not null)
        {
            startPos = selectPiece.pos;
            selectPiece.ShowArrow(true, true);
        }
    }

    protected override void TouchMove(Vector2 touchPt)
    {
        base.TouchMove(touchPt);
        if (selectPiece is not { } block)
        {
            return;
        }

        (int along, int across) = block.IsHorizontal ? (0, 1) : (1, 0);
        float step = Math.Clamp(deltaTouchMove[along], -tileSize[along], tileSize[along]);
        moveLen += MathF.Abs(step);
        if (step != 0)
        {
            Slide(block, along, step);
        }

        Vector2 way = Vector2.Abs(touchPt - startPoint);
        if (way[along] < tileSize[along] / 2 && way[across] > tileSize[across] / 2)
        {
            Complain(block, "Sideways");
        }
        else if (block.pos == startPos && way[along] > tileSize[along] * 0.75f)
        {
            Complain(block, "Blocked");
        }
    }

    protected override void TouchUp(Vector2 touchPt)
    {
        if (selectPiece is not { } block)
        {
            return;
        }

        selectPiece = null;
        Put(block, block.pos);
        if (!CheckGoal(block) && block.pos != startPos)
        {
            level.Announce("Moved");
        }

        if (moveLen > TapLength)
        {
            level.PlaySEInList("Fixed");
        }
        else if (!hasComplained)
        {
            block.Act("Tapped");
        }
    }

    /// <summary>The last origin that a block reaches in a direction, 1 or -1.</summary>
    private Cell Farthest(HakoiriPuzzlePiece block, int sign)
    {
        Cell last = block.pos;
        while (EnablePutPiece(block.Shifted(last, sign), block))
        {
            last = block.Shifted(last, sign);
        }

        return last;
    }

    // View: sliding, snapping and leaving.

    /// <summary>However fast the finger is, the block goes right up to what is in its way and never through it.</summary>
    private void Slide(HakoiriPuzzlePiece block, int axis, float step)
    {
        Vector3 place = block.Transform.LocalPosition;
        float limit = GridToPoint(Farthest(block, MathF.Sign(step)))[axis];
        place[axis] = step > 0 ? MathF.Min(place[axis] + step, limit) : MathF.Max(place[axis] + step, limit);
        (block.Transform.LocalPosition, block.pos) = (place, PointToGrid(place));
    }

    private void Put(HakoiriPuzzlePiece block, Cell pos)
    {
        (block.pos, block.Transform.LocalPosition) = (pos, GridToPoint(pos));
        block.HideArrow();
        block.UpdateSpriteOrder();
    }

    /// <summary>A block answers a drag that it cannot follow once in each touch.</summary>
    private void Complain(HakoiriPuzzlePiece block, string state)
    {
        if (!hasComplained)
        {
            hasComplained = true;
            block.Act(state);
            if (block.IsPlayer && state == "Blocked")
            {
                level.Announce(state);
            }
        }
    }

    private IEnumerator CoGoal(HakoiriPuzzlePiece block)
    {
        level.SetInputState(false);
        SoundManager.Instance.PlaySE("Solved2");
        block.Act("Left");
        (Vector3 from, Vector3 to) = (block.Transform.LocalPosition, GridToPoint(block.pos + new Cell(2, 0)));
        yield return GameController.Instance.CoTimeAction(LeaveTime, t => block.Transform.LocalPosition = Vector3.Lerp(from, to, t));

        block.dead.Dead(DissolveTime, 0, true);
        yield return DissolveTime;

        (block.Object.Active, block.IsFinished) = (false, true);
        if (pieces.Exists(other => other is { IsPlayer: true, IsFinished: false }))
        {
            level.SetInputState(true);
        }
        else
        {
            level.CompleteAfter("Solved");
        }
    }
}
