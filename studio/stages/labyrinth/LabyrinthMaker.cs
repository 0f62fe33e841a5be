/*
 * Makes the labyrinth's stages and plays them back. Make gets a sketch from the plan, drawn or
 * generated, solves it, and returns the stage and its shortest solution as two JSON files that
 * share an id. Moves loads a stage with its solution and turns each step into a tap.
 */
using Corvane;
using Platform.Resources;
using Platform.Scene;
using Tamsel;

namespace Studio;

internal sealed class LabyrinthMaker : StageMaker
{
    public override Common.BonusGame Game => Common.BonusGame.Labyrinth;

    public override string Folder => "game/bonus/labyrinth/stages";

    public override MadeStage Make(Content content, int stage)
    {
        LabyrinthPlan plan = LabyrinthPlan.All[stage - 1];
        // Stage 65 with Take 1 has the seed 65001. Raising Take gives this stage another board and
        // leaves the others alone.
        LabyrinthSketch sketch = plan is LabyrinthPlan.Generated wish
            ? new LabyrinthGenerator(wish, (1000 * stage) + wish.Take).Make()
            : new LabyrinthSketch(((LabyrinthPlan.Drawn)plan).Rows);
        LabyrinthSolver solver = new(sketch.ToRules());
        // Checked first, since Shortest would empty its queue and throw a less telling exception.
        List<OneStrokeMazeHistory> solution = solver.Solutions > 0 ? solver.Shortest() : throw new FormatException("it has no solution");

        StageEditData data = sketch.ToStage();
        data.id = new BonusLabyrinthLevelMaster(content).GetStageId(stage);
        SolveData solveData = SolveData.Of(data.id, solution);
        // Only walkers who start on the board are listed, each with the starting cell and then the
        // cells of their own moves.
        data.players = [.. Enumerable.Range(0, 2).Where(id => solution[0][id].IsOnBoard).Select(id => new PlayerData
        {
            id = id,
            path = [solution[0][id].Pos, .. solveData.turns.Where(turn => turn.id == id && turn.act == SolveTurnData.Act.Move).Select(turn => turn.pos)],
        })];
        return new MadeStage(
            FormattableString.Invariant($"{solver.Bits,4:0.0} bits, {solution.Count - 1,2} turns, {solver.Solutions} solution(s)  {sketch.Rows}"),
            sketch.Shape(),
            ($"OneStrokeMaze-{data.id}.json", StageFile.ToJson(data)),
            ($"OneStrokeMaze-SolveData-{data.id}.json", StageFile.ToJson(solveData)));
    }

    public override IEnumerable<string> Moves(Content content, int stage)
    {
        (OneStrokeMazeRules rules, List<OneStrokeMazeHistory> solution) = new BonusLabyrinthLevelMaster(content).Load(stage);
        foreach ((OneStrokeMazeHistory before, OneStrokeMazeHistory after) in solution.Zip(solution.Skip(1)))
        {
            List<OneStrokeMazeBeat> beats = rules.BeatsBetween(before, after);
            // With no beat between the positions, the tap goes to the cell of the walker now
            // selected.
            Cell pos = beats.Count > 0 ? beats[0].Pos : after.Walker.Pos;
            yield return $"tap Maze[{pos.X} {pos.Y}]";
            // Walking and gems need no wait, and after the last step the maze is complete.
            if (!after.IsComplete && beats.Exists(beat => beat.What is not (OneStrokeMazeBeat.Kind.Walk or OneStrokeMazeBeat.Kind.Gem)))
            {
                yield return "wait Maze.IsActive";
            }
        }
    }
}
