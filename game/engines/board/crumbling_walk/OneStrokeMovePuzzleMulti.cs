namespace Tamsel;

/// <summary>Several walkers on one board. A tap on another one gives him the next step, unless he is boxed in: then the scene may answer
/// "BoxedIn".</summary>
public sealed class OneStrokeMovePuzzleMulti : OneStrokeMovePuzzle
{
    /// <summary>Those the player may switch to.</summary>
    public List<OneStrokeMovePlayer> players = [];

    protected override void CreateStep()
    {
        base.CreateStep();
        players.ForEach(Place);
    }

    /// <summary>A tap on a tile where somebody stands means him, so nobody can step there.</summary>
    protected override IEnumerable<OneStrokeMoveFloor> TilesAround(OneStrokeMovePlayer walker) =>
        base.TilesAround(walker).Where(floor => !players.Exists(other => other.pos == floor.pos));

    /// <summary>Whoever already waits before the door goes through it, no matter who has taken the last gem.</summary>
    protected override bool CheckComplete()
    {
        player = IsDoorOpen ? players.Find(walker => walker.pos == GoalPos) ?? player : player;
        return base.CheckComplete();
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        Cell cell = PointToGrid(touchPt);
        if (!IsActive || players.Find(walker => walker != player && walker.pos == cell) is not { } other)
        {
            base.TouchDown(touchPt);
        }
        else if (TilesAround(other).Any())
        {
            player = other;
            SetTurn();
            level.Announce("Switched");
        }
        else
        {
            other.Get<ClipPlayer>()?.PlayIfAny("No");
            level.Announce("BoxedIn");
        }
    }
}
