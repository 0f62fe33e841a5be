namespace Tamsel;

/// <summary>A pond of <see cref="StepGamePoint"/>s. The player taps a stone beside the hero, who jumps there, and the one he leaves sinks. The
/// goal must be the last stone afloat; to reach it earlier, or to have no stone left to jump to, fails the level.
/// <para>A scene lays a <c>board</c> of copies of the template <c>SteppingStone</c> on this object, one with <c>IsGoal</c>, and puts a
/// <see cref="StepGamePlayer"/> on his first cell.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Jump", "TooFar" for a tap on a stone out of reach, and the endings "Solved", "TooEarly" and
/// "Stuck". Runs say <c>tap Stones[1 0]</c>. Level 25 is an example.</para></summary>
public sealed class StepGameController : SceneComponent
{
    /// <summary>The columns and rows of <see cref="stage"/>.</summary>
    public Cell size;

    /// <summary>A grid whose zeros take stones off the board at the start, but never the goal. Left out, all stones stay.</summary>
    public List<int> stage = [];

    public StepGamePlayer player = null!;

    /// <summary>All stones, sunken ones too.</summary>
    public List<StepGamePoint> steps { get; private set; } = [];

    /// <summary>Whether taps are ignored: during a jump, and after the last one.</summary>
    public bool isPausing { get; private set; }

    private static Level level => GameController.Instance.level;

    // Finger: a tapped stone is the move.

    public void Select(StepGamePoint step)
    {
        if (!isPausing)
        {
            isPausing = true;
            GetStep(player.pos)!.Hide();
            steps.ForEach(stone => stone.SetActive(stone == step));
            player.Move(step.pos);
            level.Announce("Jump");
        }
    }

    public void Refuse(StepGamePoint step)
    {
        if (!isPausing && !step.IsDead && step.pos != player.pos)
        {
            level.Announce("TooFar");
        }
    }

    // Rules: cells only.

    public StepGamePoint? GetStep(Cell pos) => steps.Find(stone => stone.pos == pos);

    private bool IsInReach(StepGamePoint stone) => !stone.IsDead && Math.Abs(stone.pos.X - player.pos.X) + Math.Abs(stone.pos.Y - player.pos.Y) == 1;

    private bool IsLeftOut(StepGamePoint stone) => stage.Count > 0 && !stone.IsGoal && stage[stone.pos.X + (stone.pos.Y * size.X)] == 0;

    private static bool IsOwed(StepGamePoint stone) => !stone.IsGoal && !stone.IsDead;

    // View: markers and the endings.

    /// <summary>Marks the stones that the hero can jump to, and fails the level if there are none.</summary>
    public void UpdateSteps()
    {
        steps.ForEach(stone => stone.SetActive(IsInReach(stone)));
        isPausing = !steps.Exists(IsInReach);
        if (isPausing)
        {
            level.FailAfter("Stuck");
        }
    }

    /// <summary>Ends the level one way or the other if the hero stands on the goal, and tells whether he does.</summary>
    public bool CheckComplete()
    {
        if (GetStep(player.pos) is not { IsGoal: true } goal)
        {
            return false;
        }

        goal.SetActive(false);
        if (steps.FindAll(IsOwed) is { Count: > 0 } missed)
        {
            missed.ForEach(stone => stone.PlayAnimIfAny("Missed"));
            level.FailAfter("TooEarly");
        }
        else
        {
            level.CompleteAfter("Solved");
        }

        return true;
    }

    protected override void StartStep()
    {
        steps = Object.GetAllBelow<StepGamePoint>();
        steps.ForEach(stone => stone.controller = this);
        steps.FindAll(IsLeftOut).ForEach(stone => stone.Remove());
        player.SetPos();
        UpdateSteps();
    }
}
