using Quorvik.Engine;
using Tamsel;

namespace Studio;

/// <summary>A simple player, by whom defence stages are measured. He looks one move ahead, knows no wave before it is on the board, errs a
/// little and never takes a move back.</summary>
internal static class DefenseGameDeckhand
{
    private const int Games = 200;
    private const float Noise = 1.2f;

    /// <summary>The percentage of games that he wins.</summary>
    public static float WinShare(DefenseGameStageData stage)
    {
        (DefenseGameRules rules, RandomEx random) = (new(stage), new(1));
        return 100f * Enumerable.Range(0, Games).Count(_ => Wins(rules, random)) / Games;
    }

    /// <summary>He likes strong cannons, and fears an enemy by how much of it the cannon of its column cannot sink in time. Enemies in a
    /// queue make him think of the laser.</summary>
    public static float Rate(DefenseGameRules rules, DefenseGameState state)
    {
        (float score, float queue) = (0, 0);
        Span<int> shotsTaken = stackalloc int[8];
        foreach (DefenseGameEnemyData enemy in state.enemies)
        {
            DefenseGamePlayerData? cannon = state.GetPlayer(enemy.line);
            (int turns, int attack) = (rules.RowOf(enemy) + 1, cannon?.attack ?? 0);
            int shots = cannon?.type == DefenseGamePlayerData.Type.Laser ? turns : Math.Max(turns - shotsTaken[enemy.line], 0);
            int left = Math.Max(enemy.life - (shots * attack), 0);
            score -= turns <= 0 ? 1000 : (0.5f * enemy.life) + (left == 0 ? 0 : 2f * (left + 1) / (turns * turns));
            queue += shotsTaken[enemy.line] > 0 ? 1 : 0;
            shotsTaken[enemy.line] += attack > 0 ? (enemy.life + attack - 1) / attack : 1;
        }

        float charge = 1.5f + MathF.Min(queue, 2);
        score += state.laserSpawnStep * charge;
        foreach (DefenseGamePlayerData cannon in state.players)
        {
            score += cannon.attack * ((cannon.pos < 0 ? 2.2f : 4) + (cannon.type == DefenseGamePlayerData.Type.Laser ? charge + 0.5f : 0));
        }

        return score;
    }

    private static bool Wins(DefenseGameRules rules, RandomEx random)
    {
        DefenseGameState state = rules.Start();
        while (!rules.IsWon(state) && !rules.IsLost(state))
        {
            state = rules.Moves(state).Select(move => Imagine(rules, state, move)).MaxBy(next => Rate(rules, next) + random.Range(-Noise, Noise))!;
            rules.Arrive(state);
        }

        return rules.IsWon(state);
    }

    private static DefenseGameState Imagine(DefenseGameRules rules, DefenseGameState prev, DefenseGameMove move)
    {
        DefenseGameState state = DefenseGameRules.Act(prev, move);
        DefenseGameRules.Fire(state);
        rules.Advance(state);
        return state;
    }
}
