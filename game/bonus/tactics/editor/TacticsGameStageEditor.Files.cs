/*
 * Turns the editor's unitList and Size into stage data that can be written to a file, and fills
 * them again from such data. Loading replaces the list and then redraws the chips and the row of
 * moves. Publishing first plays the moves through the rules, then builds the board with its
 * solution, and writes only after that. LoadFile and Publish run inside Attempt, which shows the
 * sentence they return or the message of the FormatException they throw.
 */
namespace Tamsel.StageEditor;

// From the board to the file of a stage, and back. What is refused throws a FormatException with the sentence for the author.
public sealed partial class TacticsGameStageEditor
{
    private const int MaxStage = 999;

    /// <summary>The stage with its solution. Foes and obstacles outside the board are left out.</summary>
    public TacticsGameStageData CreateStageData()
    {
        TacticsGameStageData data = CreateBoard();
        if (data.players.Find(player => player.IsPrincess) is { } princess)
        {
            // A friend whom Charlotte calls back is put down twice by one copy, so his two moves
            // must count as one. This has to precede CreateSolution, which fills the reserve from
            // num.
            data.players.Find(player => (int)player.type == princess.attack)?.num -= 1;
        }

        data.solution = CreateSolution(data);
        return data;
    }

    public void Load(TacticsGameStageData data)
    {
        // A foe's hearts go into both id and attack: the button shows id, while CreateBoard writes
        // attack back as his hearts.
        unitList =
        [
            .. data.obstacles.Select(obstacle => new TacticsEditUnitInfo { type = TacticsEditUnitInfo.Type.Obstacle, id = (int)obstacle.type, pos = obstacle.pos }),
            .. data.CreateStart().enemies.Select(enemy =>
                new TacticsEditUnitInfo { type = TacticsEditUnitInfo.Type.Enemy, id = enemy.hp, attack = enemy.hp, pos = enemy.pos }),
            .. data.Moves().Select((move, i) =>
                new TacticsEditUnitInfo { type = TacticsEditUnitInfo.Type.Player, id = (int)move.type, attack = move.attack, pos = move.pos, index = i + 1 }),
        ];
        // Three loaded moves get the indices 1 to 3, and a solution made here for them has four
        // steps, so the next index is at least 4.
        currentIndex = Math.Max(currentIndex, data.solution.Count); // a move that is added comes after those that were loaded
        UpdateSize(data.size);
        // UpdateSize renews only the damage, so the units reach the chips through this call.
        UpdateBoard();
        UpdatePlayerList();
    }

    internal string LoadFile()
    {
        int id = CheckedStage();
        // Read is done before Load begins, so if it throws, the board stays as it was.
        Load(TacticsGameStageData.Read(World, id));
        return File.Exists(TacticsGameStageData.PublishedFile(World, id)) ? $"This is stage {id} as you have published it." : $"This is the game's own stage {id}.";
    }

    /// <summary>Only what the game can play is written.</summary>
    internal string Publish()
    {
        int id = CheckedStage();
        CheckMoves();
        TacticsGameStageData data = CreateStageData();
        // The soundness test is part of the argument, so a refusal comes before WriteFile is
        // entered.
        return $"Stage {id} is published as {WriteFile(data.IsSound() ? data : throw new FormatException("The game could not play this stage."))}";
    }

    /// <summary>
    /// An empty field counts as 0 and is refused, as are 1000 to 9999, which the four digits of the
    /// header allow.
    /// </summary>
    private int CheckedStage() =>
        header.Stage() is >= 1 and <= MaxStage and var id ? id : throw new FormatException($"A stage needs a number from 1 to {MaxStage}.");

    /// <returns>Where it lies.</returns>
    private string WriteFile(TacticsGameStageData data)
    {
        string file = TacticsGameStageData.PublishedFile(World, CheckedStage());
        StageFile.Write(file, StageFile.ToJson(data));
        // If the write throws, this is not reached and the history is kept.
        BonusHistory<TacticsGameState>.PlayedIn(World).Clear(); // that was another stage
        return file;
    }

    /// <summary>The stage without its solution, with one record for each friend that counts his moves.</summary>
    private TacticsGameStageData CreateBoard()
    {
        // A type with no unit on the board gives an empty group, so its list is empty and not
        // null.
        ILookup<TacticsEditUnitInfo.Type, TacticsEditUnitInfo> units = unitList.Where(unit => IsInRange(unit.pos)).ToLookup(unit => unit.type);
        return new TacticsGameStageData
        {
            size = Size,
            players = [.. units[TacticsEditUnitInfo.Type.Player].GroupBy(unit => unit.Friend)
                .Select(moves => new TacticsPlayerData { type = moves.Key, attack = moves.First().attack, num = moves.Count() })],
            enemies = [.. units[TacticsEditUnitInfo.Type.Enemy].Select(unit => TacticsEnemyData.Fresh(unit.pos, unit.attack))],
            obstacles = [.. units[TacticsEditUnitInfo.Type.Obstacle]
                .Select(unit => new TacticsObstacleData { type = (TacticsObstacleData.Type)unit.id, pos = unit.pos })],
        };
    }

    /// <summary>Each move is made by the last copy of its friend that waits in the reserve.</summary>
    private List<TacticsGameState> CreateSolution(TacticsGameStageData data)
    {
        TacticsRules rules = data.CreateRules();
        List<TacticsGameState> steps =
        [
            new()
            {
                // A num of 2 gives copies with the indices 0 and 1, and a num of 0 gives none.
                players = [.. data.players.SelectMany(player => Enumerable.Range(0, player.num).Select(index => player with { index = index }))],
                enemies = data.enemies.ConvertAll(enemy => enemy.Copy()),
            },
        ];
        foreach (TacticsEditUnitInfo move in Moves)
        {
            // If a friend has one move and Charlotte calls him back, his num is 1 - 1 = 0. No copy
            // is found, the result is -1, and the stage is refused.
            int player = steps[^1].players.FindLastIndex(each => each.type == move.Friend && !each.IsDown);
            steps.Add(player >= 0
                ? rules.Put(steps[^1], player, move.pos)
                : throw new FormatException($"{move.Friend} is called back by Charlotte, but not put down again."));
        }

        return steps;
    }

    /// <summary>Plays the moves as the game would, and names the first one that it would not allow.</summary>
    private void CheckMoves()
    {
        // This must come first: CreateBoard drops units outside the board, so a friend with no
        // other move would have no record for the loop below to find.
        if (Moves.Find(move => !IsInRange(move.pos)) is { } outside)
        {
            throw new FormatException($"{outside.Friend} stands outside the board, in column {outside.pos.X + 1} and row {outside.pos.Y + 1} from below.");
        }

        TacticsGameStageData data = CreateBoard();
        TacticsRules rules = data.CreateRules();
        // Foes outside the current size are already left out here and do not count.
        TacticsGameState state = data.enemies.Count > 0 ? data.CreateStart() : throw new FormatException("A stage needs a foe on the board.");
        foreach (TacticsEditUnitInfo move in Moves)
        {
            int player = state.players.FindIndex(each => each.type == move.Friend);
            // Charlotte is refused on a tile without a friend even where the rules let her stand,
            // since CreateStageData takes a copy away on her account. For a forbidden move the
            // causes are tried in order: already down, then floor held by a foe, and what remains
            // is a hole or a rock.
            string? mistake = rules.CanPut(state, player, move.pos) ? (move.IsPrincess && state.PlayerAt(move.pos) < 0 ? "calls nobody back" : null)
                : state.players[player].IsDown ? "is on the board already"
                : rules.IsFloor(move.pos) ? "steps on a foe who has not fallen yet" : "stands on a hole or a rock";
            state = mistake is null ? rules.Put(state, player, move.pos) : throw new FormatException($"In move {state.turn + 1} {move.Friend} {mistake}.");
        }

        // Without any moves the loop is skipped, and the start itself is judged here.
        if (!state.IsWon)
        {
            throw new FormatException($"The moves do not win: {(state.enemies.Count == 1 ? "one foe is" : $"{state.enemies.Count} foes are")} left.");
        }
    }
}
