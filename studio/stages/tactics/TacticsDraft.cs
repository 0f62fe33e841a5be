using Platform.Scene;
using Quorvik.Engine;
using Tamsel;

namespace Studio;

/// <summary>A tactics stage in the making, told from its solution: where the friends strike, and on which tiles foes shall stand. A foe has as
/// many hearts as his tile loses before anybody stands on it, so every draft can be won.</summary>
internal sealed record TacticsDraft(TacticsRecipe Recipe, List<TacticsObstacleData> Obstacles, List<TacticsPlayerData> Blows, HashSet<Cell> Foes)
{
    private const int MostSolutions = 12;
    private const int Games = 400;

    /// <summary>The faults that stand for those not yet counted, so that a draft only gains by getting further.</summary>
    private const double Unsolved = 14;
    private const double Unmeasured = 4;

    /// <summary>The generator's stage, with the obstacles of the recipe in the place of its own. With Charlotte one friend strikes twice.</summary>
    public static TacticsDraft Begin(TacticsRecipe recipe, RandomEx random)
    {
        List<TacticsPlayerData> strikers = recipe.CreatePlayers();
        int callBacks = strikers.RemoveAll(player => player.IsPrincess);
        strikers[random.Range(0, strikers.Count)].num += callBacks;
        while (true)
        {
            TacticsGameStageCreator creator = new();
            TacticsGameStageData stage = creator.Create(new TacticsGameStageParams(recipe.Size, strikers, random.Range(0, int.MaxValue)));
            TacticsDraft draft = new(recipe, [.. recipe.Obstacles.Zip(stage.obstacles, (sign, place) => TacticsRecipe.ObstacleOf(sign, place.pos))],
                creator.Placements, [.. stage.enemies.Select(enemy => enemy.pos)]);
            if (draft.Obstacles.Count == recipe.Obstacles.Length && !draft.IsCrowded)
            {
                return draft;
            }
        }
    }

    /// <summary>Whether two of the friends and obstacles share a tile.</summary>
    public bool IsCrowded => Blows.Select(blow => blow.pos).Union(Obstacles.Select(obstacle => obstacle.pos)).Count() < Blows.Count + Obstacles.Count;

    /// <summary>The same with one thing changed.</summary>
    public TacticsDraft Vary(RandomEx random)
    {
        TacticsDraft next = new(Recipe, [.. Obstacles], [.. Blows], [.. Foes]);
        Cell tile = new(random.Range(0, Recipe.Size.X), random.Range(0, Recipe.Size.Y));
        (int one, int other) = (random.Range(0, Blows.Count), random.Range(0, Blows.Count));
        switch (random.Range(0, 10))
        {
            case < 3:
                next.Blows[one] = Blows[one] with { pos = tile };
                break;
            case 3:
                (next.Blows[one], next.Blows[other]) = (Blows[other], Blows[one]);
                break;
            case < 6 when Obstacles.Count > 0:
                int moved = random.Range(0, Obstacles.Count);
                next.Obstacles[moved] = Obstacles[moved] with { pos = tile };
                break;
            default:
                next.Foes.SymmetricExceptWith([tile]);
                break;
        }

        return next;
    }

    public TacticsGameStageData CreateStage()
    {
        TacticsRules rules = new(Recipe.Size, Obstacles);
        int HeartsOn(Cell tile) => TacticsMeasure.HeartsLost(rules, Blows.TakeWhile(blow => blow.pos != tile), tile);
        return new TacticsGameStageData
        {
            size = Recipe.Size,
            players = Recipe.CreatePlayers(),
            obstacles = Obstacles,
            enemies = [.. rules.Floors.Where(tile => Foes.Contains(tile) && HeartsOn(tile) > 0).Select(tile => TacticsEnemyData.Fresh(tile, HeartsOn(tile)))],
        };
    }

    /// <summary>How far it is from its recipe; 0 is a finished stage. The costly faults are counted only when the cheap ones are mended.</summary>
    public double CountFaults()
    {
        TacticsGameStageData stage = CreateStage();
        List<Cell> things = [.. stage.enemies.Select(enemy => enemy.pos), .. Obstacles.Select(obstacle => obstacle.pos)];
        int emptyLines = Recipe.Size.X - things.DistinctBy(tile => tile.X).Count() + Recipe.Size.Y - things.DistinctBy(tile => tile.Y).Count();
        double faults = Math.Abs(Recipe.Hearts - stage.enemies.Select(enemy => enemy.hp).DefaultIfEmpty().Max())
            + (0.5 * Math.Max(0, Math.Abs(stage.enemies.Count - ((1.8 * Blows.Count) + 0.5)) - 1.5))
            + (0.5 * Math.Max(0, emptyLines - 1));
        if (faults > 1)
        {
            return faults + Unsolved;
        }

        List<List<TacticsGameState>> solutions = TacticsSolver.Solve(stage, MostSolutions);
        bool hasSpareFriend = solutions.Exists(solution => solution[^1].players.Exists(player => !player.IsDown));
        faults += Math.Log2(solutions.Count) + (hasSpareFriend ? 2 : 0)
            + Math.Abs(Recipe.Chain - solutions.Min(solution => TacticsMeasure.Chain(stage, solution)));
        if (faults > 0)
        {
            return faults + Unmeasured + (0.7 * Obstacles.Count);
        }

        int idleObstacles = Obstacles.Count(obstacle =>
        {
            stage.obstacles = Obstacles.FindAll(other => other != obstacle);
            return TacticsSolver.Solve(stage, 2).Count < 2;
        });
        if (idleObstacles > 0)
        {
            return (0.7 * idleObstacles) + Unmeasured;
        }

        stage.obstacles = Obstacles;
        double Miss(int games) => Math.Abs(Math.Log2((TacticsMeasure.WinShare(stage, games, Recipe.Seed) + 0.5) / (Recipe.Share + 0.5)));
        double miss = Miss(Games / 4);
        return Math.Clamp((miss < 1 ? Miss(Recipe.Share < 10 ? 3 * Games : Games) : miss) - 0.2, 0, Unmeasured);
    }
}
