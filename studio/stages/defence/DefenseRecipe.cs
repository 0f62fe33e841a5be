using System.Globalization;
using Platform.Scene;
using Tamsel;
using EnemyType = Tamsel.DefenseGameEnemyData.Type;

namespace Studio;

/// <summary>How a stage of the lane defence is made. Special enemies are written + (keg), - (bucket) and * (mirror).</summary>
internal sealed record DefenseRecipe(Func<DefenseGameStageData> Make)
{
    public static readonly DefenseRecipe[] All =
    [
        Drawn(4, Guns.Cannons, ". 2 .", ". . .", "2 . ."), // place a cannon, and add another
        Drawn(4, Guns.Cannons, "1 1 1", ". . .", ". . .", "2 . .", ". . 2"), // move it
        Drawn(4, Guns.Cannons, ". 5 .", ". . .", ". . .", ". . .", "6 . ."), // merge
        Seeded(3, 4, 8, 0.5f, Guns.Cannons, "", share: 75, seed: 548),
        Seeded(4, 4, 10, 0.45f, Guns.Cannons, "", share: 90, seed: 504),
        Seeded(4, 4, 10, 0.5f, Guns.Cannons, "", share: 72, seed: 611),
        Seeded(4, 4, 10, 0.5f, Guns.Cannons, "", share: 55, seed: 706),
        Seeded(4, 4, 10, 0.55f, Guns.Cannons, "", share: 40, seed: 802),

        Drawn(4, Guns.Cannons, ". 1+ .", ". 1+ .", ". . .", ". . 13"), // only the kegs' powder sinks the big one
        Seeded(4, 4, 10, 0.6f, Guns.Cannons, "++", share: 88, seed: 1002),
        Seeded(4, 4, 10, 0.65f, Guns.Cannons, "++", share: 68, seed: 1186),
        Seeded(4, 4, 10, 0.7f, Guns.Cannons, "++", share: 48, seed: 1208),
        Seeded(4, 4, 10, 0.75f, Guns.Cannons, "+++", share: 30, seed: 1315),

        Drawn(4, Guns.Cannons, ". 1- .", ". . .", "2 . .", ". . .", ". . 2-", ". 2 ."), // a bucket costs a cannon
        Seeded(4, 4, 10, 0.3f, Guns.Cannons, "--", share: 75, seed: 1525),
        Seeded(4, 4, 10, 0.35f, Guns.Cannons, "--", share: 55, seed: 1616),
        Seeded(4, 4, 10, 0.45f, Guns.Cannons, "+--", share: 38, seed: 1721),
        Seeded(4, 4, 10, 0.4f, Guns.Cannons, "--", share: 20, seed: 1844),

        Drawn(5, Guns.Lasers, ". 4 .", ". 4 .", ". 4 .", ". 4 .", ". . .", "6 . ."), // the beam hits them all
        Seeded(4, 5, 10, 0.55f, Guns.Lasers, "", share: 80, seed: 2000),
        Seeded(4, 5, 10, 0.6f, Guns.Lasers, "", share: 58, seed: 2100),
        Seeded(4, 5, 10, 0.7f, Guns.Lasers, "+", share: 38, seed: 2305),
        Seeded(4, 5, 10, 0.65f, Guns.Lasers, "", share: 20, seed: 2410),

        Drawn(5, Guns.Cannons, ". 1* .", ". . .", "2 . .", ". . .", ". . 2*", ". . .", ". 2 ."), // a mirror sends the shot back
        Seeded(4, 5, 12, 0.3f, Guns.Cannons, "**", share: 72, seed: 2534),
        Seeded(4, 5, 12, 0.33f, Guns.Cannons, "**", share: 50, seed: 2616),
        Seeded(4, 5, 12, 0.4f, Guns.Cannons, "+**", share: 32, seed: 2706),
        Seeded(4, 5, 12, 0.33f, Guns.Cannons, "-**", share: 15, seed: 2807),

        Drawn(5, Guns.Both, "4 2 .", ". 3 .", ". 4 .", ". 5 ."), // the cannon for the lone one; only a laser stops the queue
        Seeded(4, 5, 14, 0.55f, Guns.Both, "", share: 42, seed: 3402),
        Seeded(4, 5, 14, 0.62f, Guns.Both, "+", share: 25, seed: 3554),
        Drawn(5, Guns.Both, "1 . . .", ". . 2 .", ". . 3 .", ". . 5 .", ". . 6 .", ". . 6 .", ". . 7 .", ". . 7 .", ". . 7 2", "2 . . ."), // charge in time
        Seeded(4, 5, 14, 0.6f, Guns.Both, "", share: 10, seed: 3309),

        Seeded(5, 5, 16, 0.3f, Guns.Cannons, "+-*", share: 45, seed: 3447),
        Seeded(5, 6, 16, 0.33f, Guns.Lasers, "++-*", share: 28, seed: 3634),
        Seeded(5, 5, 16, 0.36f, Guns.Both, "+--*", share: 14, seed: 3537),
        Seeded(5, 5, 16, 0.3f, Guns.Cannons, "++-**", share: 32, seed: 3706),
        Seeded(5, 6, 18, 0.33f, Guns.Cannons, "++--*", share: 10, seed: 3886),
        Seeded(5, 6, 18, 0.33f, Guns.Both, "+--**", share: 5, seed: 3906),
        Seeded(5, 6, 20, 0.35f, Guns.Both, "++--**", share: 2, seed: 4014),
    ];

    private const int SeedsTried = 400;

    internal enum Guns
    {
        Cannons,
        Lasers,
        Both,
    }

    /// <summary>The win share if all its enemies were normal, or nothing if they are.</summary>
    public static float? PlainShare(DefenseGameStageData stage) => stage.enemies.TrueForAll(enemy => enemy.type == EnemyType.Normal)
        ? null : ShareWith(stage, stage.isLaser, stage.enemies.ConvertAll(enemy => enemy with { type = EnemyType.Normal }));

    /// <summary>A stage made by hand: one row of lives for each turn.</summary>
    public static DefenseRecipe Drawn(int rows, Guns guns, params string[] waves) => new(() =>
    {
        DefenseGameStageData stage = DefenseGameStageCreator.Empty(
            new Cell(waves[0].Split(' ').Length, rows), waves.Length, guns != Guns.Lasers, guns != Guns.Cannons);
        foreach ((int i, string wave) in waves.Index())
        {
            foreach ((int line, string word) in wave.Split(' ').Index().Where(cell => cell.Item != "."))
            {
                int life = int.Parse(word.TrimEnd('+', '-', '*'), CultureInfo.InvariantCulture);
                stage.enemies.Add(new DefenseGameEnemyData { type = TypeOf(word[^1]), life = life, line = line, turn = i + 1, id = stage.enemies.Count + 1 });
            }
        }

        return stage;
    });

    /// <summary>The first stage from that seed on that is won about so often. Write the seed that was found here, or it is sought each time.</summary>
    private static DefenseRecipe Seeded(int columns, int rows, int turns, float growth, Guns guns, string specials, int share, int seed) => new(() =>
        Enumerable.Range(seed, SeedsTried).Select(each => Generate(new DefenseGameStageCreateData
        {
            size = new Cell(columns, rows),
            turn = turns,
            startEnemyLife = 1,
            upEnemyLife = growth,
            seed = each,
            isNormal = guns != Guns.Lasers,
            isLaser = guns != Guns.Cannons,
            enemyInfos = [.. specials.CountBy(TypeOf).Select(kind => new DefenseGameEnemyInfo { type = kind.Key, num = kind.Value })],
        })).FirstOrDefault(stage => IsWorthPlaying(stage, share)) ?? throw new FormatException($"none of {SeedsTried} seeds is won in {share}% of the games"));

    private static DefenseGameStageData Generate(DefenseGameStageCreateData from)
    {
        DefenseGameStageData stage = DefenseGameStageCreator.Create(
            from.seed, from.size.X, from.size.Y, from.turn, from.startEnemyLife, from.isNormal, from.isLaser, from.upEnemyLife, from.enemyInfos);
        stage.createData = from;
        return stage;
    }

    /// <summary>Nothing is idle: every column is used, no special enemy comes in the last turn, together they shift the share by 20 points, and
    /// where there is a choice it pays to have the laser.</summary>
    private static bool IsWorthPlaying(DefenseGameStageData stage, int wanted) =>
        stage.enemies.CountBy(enemy => enemy.line).Count(column => column.Value >= 2) == stage.size.X
        && !stage.enemies.Exists(enemy => enemy.type != EnemyType.Normal && enemy.turn == stage.turn)
        && DefenseGameDeckhand.WinShare(stage) is var share && MathF.Abs(share - wanted) <= MathF.Min(4, wanted / 4f)
        && (PlainShare(stage) is not { } plain || MathF.Abs(plain - share) >= 20)
        && (!stage.isNormal || !stage.isLaser || ShareWith(stage, isLaser: false, stage.enemies) <= share * 0.75f);

    private static float ShareWith(DefenseGameStageData stage, bool isLaser, List<DefenseGameEnemyData> enemies)
    {
        DefenseGameStageData changed = DefenseGameStageCreator.Empty(stage.size, stage.turn, stage.isNormal, isLaser);
        changed.enemies = enemies;
        return DefenseGameDeckhand.WinShare(changed);
    }

    private static EnemyType TypeOf(char sign) => sign switch
    {
        '+' => EnemyType.Powerup,
        '-' => EnemyType.PowerDown,
        '*' => EnemyType.Repel,
        _ => EnemyType.Normal,
    };
}
