namespace Tamsel;

/// <summary>A board of arrow floors. The player turns the arrows and presses play. Then each <see cref="JumpPuzzleFloor"/> throws the hero on,
/// where its arrow points and as many cells as it has power, and sinks. The run ends where he lands on no floor.
/// <para>A scene gives it <c>gridSize</c>, <c>tileSize</c>, a board of floors and the fields below. Neither the start nor the goal needs a floor,
/// and both may lie beside the board.</para>
/// <para>It does not judge the run. It announces (<see cref="PuzzleShow"/>) "Arrived" at the goal and "Stranded" anywhere else, with the input
/// locked: these states of the scene must call <c>Complete</c> and <c>FailAndReloadLevel</c>. Level 326 is an example.</para></summary>
public sealed class JumpPuzzle : GameBoard
{
    /// <summary>The seed of the arrows at the start.</summary>
    public int randomSeed;

    public Cell startPos;

    /// <summary>The direction of the first jump, which goes one cell far: 0 up, 1 right, 2 down, 3 left.</summary>
    public int startDir;

    public Cell goalPos;

    /// <summary>The hero, a child of the board.</summary>
    public SceneObject player = null!;

    /// <summary>His picture, a child of his that faces right.</summary>
    public SceneObject playerBody = null!;

    public TapAndAction playButton = null!;

    private const int FirstPower = 1;
    private const float JumpTime = 0.25f;
    private const float JumpHeight = 2;
    private const float RestTime = 0.15f;

    private List<JumpPuzzleFloor> floors = [];

    public static Cell VecByDir(int dir) => dir switch
    {
        0 => new Cell(0, 1),
        1 => new Cell(1, 0),
        2 => new Cell(0, -1),
        3 => new Cell(-1, 0),
        _ => new Cell(0, 0),
    };

    protected override void StartStep()
    {
        RandomEx randomEx = new(randomSeed);
        floors = Object.GetAllBelow<JumpPuzzleFloor>();
        floors.ForEach(floor => floor.SetDir(randomEx.Range(0, 4)));
        playButton.action = OnPressPlayButton;
    }

    private void OnPressPlayButton() => StartRoutine(CoMove());

    private IEnumerator CoMove()
    {
        level.SetInputState(false);
        (Cell pos, int dir, int power) = (startPos, startDir, FirstPower);
        while (true)
        {
            Cell step = VecByDir(dir);
            Cell next = pos + new Cell(step.X * power, step.Y * power);
            yield return CoJump(pos, next, power);
            pos = next;
            if (floors.Find(floor => floor.pos == pos && !floor.IsDead) is not { } landed)
            {
                break;
            }

            (dir, power) = (landed.dir, landed.power);
            landed.OnStep();
            yield return RestTime;
        }

        level.Announce(pos == goalPos ? "Arrived" : "Stranded");
    }

    private IEnumerator CoJump(Cell from, Cell to, int power)
    {
        (Vector3 start, Vector3 end) = (GridToPoint(from), GridToPoint(to));
        playerBody.Transform.LocalAngles = new Vector3(0, to.X < from.X ? 180 : 0, 0);
        level.PlaySEInList("Jump");
        return GameController.Instance.CoTimeAction(power * JumpTime, time =>
        {
            float t = MathF.Min(time, 1);
            player.Transform.LocalPosition = Vector3.Lerp(start, end, t);
            playerBody.Transform.LocalPosition = new Vector3(0, MathF.Sin(t * MathF.PI) * power * JumpHeight, 0);
        });
    }
}
