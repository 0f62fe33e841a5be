using Platform.Scene;
using Quorvik.Engine;
using Tamsel;

namespace Studio;

/// <summary>Draws the waves of a defence stage from a seed.</summary>
internal static class DefenseGameStageCreator
{
    /// <summary>The lives of a turn's enemies add up to <paramref name="enemyStart"/> at most, and with each turn to
    /// <paramref name="enemyUp"/> more. The stage has no solution yet.</summary>
    public static DefenseGameStageData Create(
        int seed, int sizeX, int sizeY, int turn, int enemyStart, bool isNormal, bool isLaser, float enemyUp, List<DefenseGameEnemyInfo>? enemyInfo)
    {
        RandomEx random = new(seed);
        DefenseGameStageData stage = Empty(new Cell(sizeX, sizeY), turn, isNormal, isLaser);
        List<int> columns = [.. Enumerable.Range(0, sizeX)];
        float lives = enemyStart;
        for (int i = 1; i <= turn; i++, lives += enemyUp)
        {
            int budget = (int)lives;
            if (budget >= 1)
            {
                random.Shuffle(columns);
            }

            foreach (int column in columns.TakeWhile(_ => budget >= 1))
            {
                int life = random.Range(0, budget) + 1;
                stage.enemies.Add(new DefenseGameEnemyData { life = life, line = column, turn = i, id = stage.enemies.Count + 1 });
                budget -= life;
            }
        }

        if (enemyInfo is [_, ..])
        {
            random.Shuffle(stage.enemies);
            foreach ((DefenseGameEnemyData enemy, DefenseGameEnemyInfo info) in stage.enemies.Zip(enemyInfo.SelectMany(info => Enumerable.Repeat(info, info.num))))
            {
                enemy.type = info.type;
            }

            stage.enemies = [.. stage.enemies.OrderBy(enemy => enemy.turn)];
        }

        return stage;
    }

    /// <summary>A stage without enemies. It begins with a laser only if it offers nothing else.</summary>
    public static DefenseGameStageData Empty(Cell size, int turn, bool isNormal, bool isLaser) => new()
    {
        turn = turn,
        size = size,
        isNormal = isNormal,
        isLaser = isLaser,
        startPlayers = [DefenseGamePlayerData.New(isLaser && !isNormal ? DefenseGamePlayerData.Type.Laser : DefenseGamePlayerData.Type.Normal, 1)],
    };
}
