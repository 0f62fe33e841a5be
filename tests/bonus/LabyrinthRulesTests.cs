/*
 * Checks the labyrinth's rules, its solver and its solution file on tiny boards, without opening a
 * scene. LabyrinthSketch turns the letters into OneStrokeMazeRules; a state then goes from move to
 * move, and the beats that a move adds to a list tell what happened. The solver and SolveData work
 * on the same rules, so a wrong rule can show up in all three tests.
 */
using Corvane;
using Platform.Scene;
using Studio;
using Xunit;

namespace Tests;

/// <summary>Boards are in the letters of <see cref="LabyrinthSketch"/>.</summary>
public sealed class LabyrinthRulesTests
{
    /// <summary>The moves are up, right, down, left and * for the other walker. The answer tells the last thing that each move brings, or
    /// that it is refused.</summary>
    [Theory]
    [InlineData("K.gG", "rlrr", "Walk no Gem Goal won")]
    [InlineData("gKG #.#", "rul", "no no Gem")]
    [InlineData("K.G", "rr", "Walk no")]
    [InlineData("g+g #KG", "ulrrd", "Walk Gem Walk Gem Goal won")]
    [InlineData("KhG #gH", "rrdr", "Gem no Gem Goal won")]
    [InlineData("KEG", "r", "Trapped lost")]
    [InlineData("KsEG", "rrrr", "Sword Attack Gem Goal won")]
    [InlineData("Kgs #GE", "rdrddl", "Gem no Sword Attack Gem Goal won")]
    [InlineData("KsgG ##E#", "rrrdr", "Sword Gem no Attack no")]
    [InlineData("Ks2G", "rrr", "Sword Attack Trapped lost")]
    [InlineData("Ks.s #G2s", "rrdrdl", "Sword Walk Attack Sword no no")]
    [InlineData("Ks.s G#3. ##.s", "rrdrdldluu", "Sword Walk Attack Sword Walk Attack Sword Walk Attack Gem")]
    [InlineData("Ks.s G#3. ##..", "rrdrdll", "Sword Walk Attack Sword Walk Attack Trapped lost")]
    [InlineData("KskL", "rr", "Sword no")]
    [InlineData("KjL", "rr", "Key no")]
    [InlineData("KkL #gE", "rrr", "Key OpenDoor Goal won")]
    [InlineData("KkCG", "rr", "Key no")]
    [InlineData("KjCEG", "rrrrrr", "Key OpenTreasure Sword Attack Gem Goal won")]
    [InlineData("K>>gG", "rr", "Gem Goal won")]
    [InlineData("K<gG", "r", "Fall lost")]
    [InlineData("K^gG", "r", "Fall lost")]
    [InlineData("Kk>sL", "rrrr", "Key Walk OpenDoor Goal won")]
    [InlineData("Ks>EG", "rrr", "Sword Gem Goal won")]
    [InlineData("Ks>2G", "rr", "Sword Trapped lost")]
    [InlineData("Kw#.wgG", "rlr", "Warp Walk no")]
    [InlineData("Kw#wG P+###", "r*ru", "Warp * Walk no")]
    [InlineData("KwgG", "rrr", "Walk Gem Goal won")]
    [InlineData("KgG.P", "rrll", "Gem Goal Walk Goal won")]
    [InlineData("KPgG", "r", "no")]
    [InlineData("KoG PTg", "*r", "* Trapped lost")]
    [InlineData("KoG PTg", "r*rrur", "Switch * Walk Gem Goal Goal won")]
    [InlineData("Ko.G PTg#", "r*r*r", "Switch * Walk * Walk lost")]
    [InlineData("KpG PTg", "r*r", "Switch * Trapped lost")]
    public void AMoveDoesWhatTheRulesSay(string board, string moves, string expected)
    {
        OneStrokeMazeRules rules = new LabyrinthSketch(board).ToRules();
        (OneStrokeMazeHistory state, List<string> told) = (rules.Start, []);
        // TakeWhile looks at the state anew before every move, so a lost walker moves no more. A
        // goal does not end the row: "KgG.P" with "rrll" goes on after its first Goal.
        foreach (char move in moves.TakeWhile(_ => !state.IsFailed))
        {
            // The place in "urdl" is the number of the way: u is 0 and l is 3. For * it is -1,
            // which WayOf has to bear although the target is not used then.
            Cell target = state.Walker.Pos + OneStrokeMazeRules.WayOf("urdl".IndexOf(move));
            List<OneStrokeMazeBeat> beats = [];
            // 1 - id swaps walker 0 and walker 1. A target that the rules do not offer leaves
            // state and beats untouched, and the empty list becomes "no" below.
            state = move == '*' ? state with { SelectingPlayerId = 1 - state.SelectingPlayerId } : rules.Targets(state).Has(target) ? rules.Move(state, target, beats) : state;
            // A move can bring several beats, and the last one counts: in "K>>gG" the first r
            // slides over both arrows and tells Gem.
            told.Add(move == '*' ? "*" : beats.Count == 0 ? "no" : $"{beats[^1].What}");
        }

        Assert.Equal(expected, string.Join(' ', told) + (state.IsFailed ? " lost" : state.IsComplete ? " won" : ""));
    }

    /// <summary>
    /// Two trails that both win cost no bits, and a board without a solution has infinitely many.
    /// </summary>
    [Theory]
    [InlineData("g<g .G. .K.", 1, 1)]
    [InlineData("g.g .G. .K.", 2, 0)]
    [InlineData("g.G.g .###. K###P", 1, 0)]
    [InlineData("gKgG", 0, double.PositiveInfinity)]
    public void TheSolverCountsTrailsAndChoices(string board, int solutions, double bits)
    {
        LabyrinthSolver solver = new(new LabyrinthSketch(board).ToRules());
        Assert.Equal((solutions, bits), (solver.Solutions, solver.Bits));
    }

    [Fact]
    public void ASolutionFileTellsBlowsArrowsAndWarps()
    {
        OneStrokeMazeRules rules = new LabyrinthSketch("K>sw## ##GE.w").ToRules();
        List<OneStrokeMazeHistory> solution = new LabyrinthSolver(rules).Shortest();
        SolveData file = SolveData.Of(1, solution);
        // The upper row of the sketch is y 1. The walker slides over the arrow at 1,1 to the sword
        // at 2,1, and the warp at 3,1 brings him out at 5,0. A blow is a turn of its own before
        // the step onto the same tile.
        Assert.Equal("Selected 0,1 Move 2,1 Move 5,0 Move 4,0 Attack 3,0 Move 3,0 Move 2,0", string.Join(' ', file.turns.Select(turn => $"{turn.act} {turn.pos.X},{turn.pos.Y}")));
        // The tiles that were crossed without being the end of a move are listed with their turn:
        // the arrow in turn 1, the warp in turn 2.
        Assert.Equal([(1, new Cell(1, 1)), (2, new Cell(3, 1))], file.deadCells.Select(dead => (dead.turn, dead.pos)));
        Assert.Equal(solution, file.Replay(rules));
    }
}
