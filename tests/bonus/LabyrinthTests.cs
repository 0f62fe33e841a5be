/*
 * Plays the labyrinth in its real scene with taps and drags, and checks the board, the buttons and
 * the signs that help the player. BonusGames.Open gives a World at one stage, Play sends the
 * moves, and the state is then read from BonusOneStrokeMaze or from the pictures below the level.
 * Pieces writes the visible board as text, so that two moments can be compared. The last test
 * loads damaged stage files directly, without a scene.
 */
using Corvane;
using Platform.Draw;
using Platform.Input;
using Platform.Scene;
using Studio;
using Tamsel;
using Xunit;
using static Tamsel.Common;

namespace Tests;

public sealed class LabyrinthTests
{
    public static TheoryData<int> Stages => BonusGames.StagesOf(BonusGame.Labyrinth);

    [Theory]
    [MemberData(nameof(Stages))]
    public void TheStoredSolutionWins(int stage) => BonusGames.Win(BonusGame.Labyrinth, stage);

    /// <summary>These are the stages that teach something.</summary>
    [Theory]
    [InlineData(7)]
    [InlineData(15)]
    [InlineData(22)]
    [InlineData(29)]
    [InlineData(32)]
    [InlineData(40)]
    [InlineData(43)]
    [InlineData(53)]
    [InlineData(56)]
    public void UndoAndRedoBringBackEveryPieceAndTheHintStillWins(int stage)
    {
        World world = BonusGames.Open($"Labyrinth{stage}");
        // The list begins with the untouched board and gets one more text after every tap, so
        // entry n is the board after n taps.
        List<string> seen = [Pieces(world)];
        // The last tap is left out because it would win the stage, and the undo and redo below
        // need a game that is still open.
        foreach (string tap in new LabyrinthMaker().Moves(world.Content, stage).Where(move => move.StartsWith("tap", StringComparison.Ordinal)).SkipLast(1))
        {
            world.Play(tap);
            seen.Add(Pieces(world));
        }

        // Pairs a button with the board it must bring back. For boards A, B, C the present one is
        // C, so Undo has to show B and A, and Redo then B and C.
        foreach ((string button, string before) in Enumerable.Reverse(seen).Skip(1).Select(each => ("Undo", each)).Concat(seen.Skip(1).Select(each => ("Redo", each))))
        {
            world.Play($"tap {button}");
            Assert.Equal(before, Pieces(world));
        }

        // After the last redo the board is one tap short of the win, and the hint has to finish
        // from there.
        Assert.Equal(Outcome.Won, world.FollowHint());
    }

    /// <summary>The answer is where the selected walker stands, and whether there is something to undo.</summary>
    [Theory]
    [InlineData(22, "drag 3 -7 up 6", "1 1 undo")]
    [InlineData(22, "drag 3 -7 up 0.8", "1 0")]
    [InlineData(22, "drag 3 -7 left 2", "1 0")]
    [InlineData(22, "drag 3 -7 left 2; drag 3 -7 up 2; drag 0 0 to -2 1.5", "0 1 undo")]
    [InlineData(22, "tap Maze[0 1]", "1 0")]
    [InlineData(22, "drag -1.6 -1.4 right 0.7", "1 0")]
    [InlineData(50, "drag Maze[4 0] up 2", "4 0 undo")]
    [InlineData(50, "tap Maze[4 0]; tap Undo", "0 0")]
    [InlineData(32, "tap Maze[0 2]; tap Maze[0 3]; tap Maze[1 3]; tap Undo", "0 3 undo")]
    public void AFingerMakesOneMoveAtMost(int stage, string moves, string expected)
    {
        World world = BonusGames.Open($"Labyrinth{stage}");
        // None of the rows may win or lose, or the position below would belong to a finished game.
        Assert.Equal(Outcome.Open, world.Play(moves.Split("; ")));
        BonusOneStrokeMaze maze = world.Find<BonusOneStrokeMaze>()!;
        Cell pos = maze.State.Walker.Pos;
        // The undo button tells a refused drag from a move: "1 0" without undo means that nothing
        // was stored. "drag Maze[4 0] up 2" gives "4 0 undo", since the press already chose the
        // other walker and the same drag does not move him as well.
        Assert.Equal(expected, $"{pos.X} {pos.Y}{(maze.level.menuButtons.buttonUndo.Interactable ? " undo" : "")}");
        // The figure has to stand exactly on its tile, so a drag that was too short or was refused
        // may not leave it in between.
        Assert.Equal(maze.GridToPoint(pos), maze.CurrentPlayer.Transform.LocalPosition);
    }

    /// <summary>The answer names the warning marks and the pointing hands that are seen.</summary>
    [Theory]
    [InlineData(7, "tap Maze[2 0]; tap Maze[2 1]; tap Maze[2 2]; tap Maze[1 2]", "Deadly")]
    [InlineData(7, "tap Maze[0 0]; tap Maze[0 1]; tap Maze[0 2]; tap Maze[1 2]", "")] // with a sword
    [InlineData(3, "tap Maze[0 3]; tap Maze[0 2]; tap Maze[0 1]", "TapUndo")]
    [InlineData(3, "tap Maze[0 3]; tap Maze[0 2]; tap Maze[0 1]; tap Undo", "")]
    [InlineData(3, "tap Maze[0 3]; tap Maze[0 2]; tap Maze[0 1]; tap Hint; tap Buy", "")]
    [InlineData(50, "tap Maze[0 1]; tap Maze[0 2]; tap Maze[1 2]", "TapFriend")]
    [InlineData(50, "tap Maze[0 1]; tap Maze[0 2]; tap Maze[1 2]; tap Maze[4 0]", "")]
    public void DangerAndTheWayOutOfADeadEndAreShown(int stage, string moves, string expected)
    {
        World world = BonusGames.Open($"Labyrinth{stage}");
        Assert.Equal(Outcome.Open, world.Play(moves.Split("; ")));
        // The parent's name is the answer because the hands share the name Tapping: the one below
        // TapUndo and the one below TapFriend differ by their parents alone.
        Assert.Equal(expected, string.Join(' ', world.Find<BonusGameLevel>()!.Object.GetAllBelow<SpriteRenderer>()
            .Select(picture => picture.Object).Where(thing => thing.Name is "FrameDeadly" or "Tapping").Select(thing => thing.Parent!.Name)));
    }

    [Fact]
    public void TheFingerShowsTheFirstSwipeOnlyOnce()
    {
        World world = BonusGames.Open("Labyrinth1");
        // This tap must leave the hand in sight. The swipe takes it away, and the undo, which
        // brings back the first board, must not bring back the hand.
        world.Play("tap Maze[2 2]");
        SceneObject hand = world.Find<BonusOneStrokeMazeTutorialFinger>()!.body;
        Assert.True(hand.ActiveInScene);
        world.Play("drag 0 0 right", "tap Undo");
        Assert.False(hand.ActiveInScene);
    }

    /// <summary>
    /// A row swaps a sound piece of the file for a damaged one, wherever it occurs. If the format
    /// changes and the piece is no longer found, the file stays sound and the test fails for want
    /// of an exception.
    /// </summary>
    [Theory]
    [InlineData("OneStrokeMaze-1", "\"size\":{\"x\":3", "\"size\":{\"x\":4")]
    [InlineData("OneStrokeMaze-1", "\"type\":1,", "\"type\":0,")]
    [InlineData("OneStrokeMaze-1", "\"typeId\":0", "\"typeId\":9")]
    [InlineData("OneStrokeMaze-SolveData-1", "\"turn\":2,\"id\":0", "\"turn\":2,\"id\":1")]
    [InlineData("OneStrokeMaze-SolveData-1", "{\"x\":2,\"y\":1}", "{\"x\":1,\"y\":1}")]
    public void ADamagedFileIsRefusedByName(string file, string sound, string damaged)
    {
        using Files files = new(($"{file}.json", RealGame.Content.Text(file, ".json")!.Replace(sound, damaged, StringComparison.Ordinal)));
        FormatException error = Assert.Throws<FormatException>(() => new BonusLabyrinthLevelMaster(RealGame.With(files)).Load(1));
        // The message names the resource by its path, so "OneStrokeMaze-SolveData-1" is looked for
        // as "OneStrokeMaze/SolveData/1".
        Assert.Contains(file.Replace('-', '/'), error.Message, StringComparison.Ordinal);
    }

    /// <summary>Which pictures of the board are seen, and where its pieces stand. Faces and signs of mood come and go by themselves.</summary>
    private static string Pieces(World world) => string.Join('\n', world.Find<BonusOneStrokeMaze>()!.board.Children.Where(piece => piece.Active).Select(piece =>
        $"{piece.Name} {piece.Transform.LocalPosition} " + string.Join(' ', piece.GetAllBelow<SpriteRenderer>()
            .Where(picture => picture.Object.Name is "Frame" or "Ring" or "Leaf" or "Up" or "Down" or "Heart1" or "Heart2" or "Heart3" or "HeldKey" or "HeldSword" or "Sword")
            .Select(picture => picture.Object.Name))));
}
