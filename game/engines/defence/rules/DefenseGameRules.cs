using static Tamsel.DefenseGamePlayerData;
using EnemyType = Tamsel.DefenseGameEnemyData.Type;

namespace Tamsel;

/// <summary>The rules of the lane defence, on records alone. A turn is one move (<see cref="Act"/>), then all cannons <see cref="Fire"/>, the
/// enemies <see cref="Advance"/> by a row and new ones <see cref="Arrive"/>. No turn can be passed.</summary>
public sealed class DefenseGameRules(DefenseGameStageData stage)
{
    /// <summary>So many charges make a laser.</summary>
    public const int SpawnTurn = 2;

    /// <summary>The position after a move that is allowed, before anybody has fired.</summary>
    public static DefenseGameState Act(DefenseGameState prev, DefenseGameMove move)
    {
        DefenseGameState state = new(prev);
        state.players.RemoveAll(cannon => cannon.attack <= 0);
        if (move.IsDrag)
        {
            DefenseGamePlayerData mover = state.GetPlayer(move.From)!;
            if (state.GetPlayer(move.To) is { } standing)
            {
                (standing.attack, mover.attack) = (standing.attack + mover.attack, 0);
            }

            mover.pos = move.To;
        }
        else if (move == DefenseGameMove.Add)
        {
            state.players.Add(New(DefenseGamePlayerData.Type.Normal, state.turn));
        }
        else if (++state.laserSpawnStep == SpawnTurn)
        {
            state.laserSpawnStep = 0;
            state.players.Add(New(DefenseGamePlayerData.Type.Laser, state.turn));
        }

        return state;
    }

    /// <summary>A laser hits its whole column with the attack that it had when it fired.</summary>
    /// <param name="state">The position, which is changed.</param>
    /// <param name="hits">Is told what each shot has done.</param>
    public static void Fire(DefenseGameState state, List<DefenseGameHit>? hits = null)
    {
        foreach (DefenseGamePlayerData cannon in state.players)
        {
            int attack = cannon.attack;
            if (attack <= 0 || state.GetTarget(cannon.pos) is not { } target)
            {
                continue;
            }

            foreach (DefenseGameEnemyData enemy in state.enemies)
            {
                if (cannon.type == DefenseGamePlayerData.Type.Laser ? enemy.line == cannon.pos : ReferenceEquals(enemy, target))
                {
                    int damage = Math.Min(attack, enemy.life);
                    enemy.life -= damage;
                    int gain = (enemy.type, enemy.life) switch
                    {
                        (EnemyType.Repel, _) => -damage,
                        (EnemyType.PowerDown, 0) => -1,
                        (EnemyType.Powerup, 0) => 1,
                        _ => 0,
                    };
                    cannon.attack = Math.Max(cannon.attack + gain, 0);
                    hits?.Add(new DefenseGameHit(cannon.id, enemy.id, damage, gain));
                }
            }
        }
    }

    /// <summary>The sunk are taken away and the others come one row nearer. A star that leaves the board has escaped.</summary>
    public void Advance(DefenseGameState state)
    {
        for (int i = state.enemies.Count - 1; i >= 0; i--)
        {
            DefenseGameEnemyData enemy = state.enemies[i];
            enemy.step += enemy.life > 0 ? 1 : 0;
            if (enemy.hasStar ? RowOf(enemy) < 0 : enemy.life <= 0)
            {
                state.enemies.RemoveAt(i);
            }
        }
    }

    /// <summary>Puts the enemies of the position's turn on the board, and tells which they are.</summary>
    public List<DefenseGameEnemyData> Arrive(DefenseGameState state)
    {
        List<DefenseGameEnemyData> wave = stage.enemies.FindAll(enemy => enemy.turn == state.turn).ConvertAll(enemy => enemy.Copy());
        state.enemies.AddRange(wave);
        return wave;
    }

    /// <summary>The position of turn 1.</summary>
    public DefenseGameState Start()
    {
        DefenseGameState state = new() { turn = 1, players = [.. stage.startPlayers.Select((cannon, i) => New(cannon.type, 1 - i))] };
        Arrive(state);
        return state;
    }

    /// <summary>A whole turn.</summary>
    public DefenseGameState Play(DefenseGameState prev, DefenseGameMove move)
    {
        DefenseGameState state = Act(prev, move);
        Fire(state);
        Advance(state);
        Arrive(state);
        return state;
    }

    /// <summary>Row 0 is next to the cannons.</summary>
    public int RowOf(DefenseGameEnemyData enemy) => stage.size.Y - 1 - enemy.step;

    public bool Allows(DefenseGameState state, DefenseGameMove move) => move.To switch
    {
        ReserveSlot => stage.isNormal && state.IsFreeCreate1,
        LaserSlot => stage.isLaser && state.IsFreeCreate2,
        _ => move.From != move.To && state.GetPlayer(move.From) is { } mover && (state.GetPlayer(move.To) ?? mover).type == mover.type,
    };

    /// <summary>All that is allowed.</summary>
    public IEnumerable<DefenseGameMove> Moves(DefenseGameState state) => state.players.Where(cannon => cannon.attack > 0)
        .SelectMany(cannon => Enumerable.Range(0, stage.size.X).Select(column => new DefenseGameMove(cannon.pos, column)))
        .Prepend(DefenseGameMove.Charge).Prepend(DefenseGameMove.Add).Where(move => Allows(state, move));

    /// <summary>The move that leads from one position to the next.</summary>
    /// <exception cref="InvalidOperationException">There is none.</exception>
    public DefenseGameMove MoveBetween(DefenseGameState prev, DefenseGameState next) => Moves(prev).First(move => Play(prev, move).IsSameAs(next));

    public bool IsLost(DefenseGameState state) => state.enemies.Exists(enemy => RowOf(enemy) < 0);

    public bool IsWon(DefenseGameState state) => state.turn > stage.turn && state.enemies.Count == 0;

    /// <summary>Asked after the shots: a beaten star is the player's as soon as no enemy is about to break through.</summary>
    public bool IsStarFree(DefenseGameState state) => state.enemies.Exists(enemy => enemy is { hasStar: true, life: <= 0 })
        && !state.enemies.Exists(enemy => enemy.life > 0 && RowOf(enemy) == 0);

    /// <summary>Whether the stage fits on the screen and its stored solution wins it.</summary>
    public bool IsSound() => stage.size is { X: >= 1 and <= 5, Y: >= 4 and <= 8 }
        && stage.enemies.TrueForAll(enemy => enemy is { life: > 0, turn: > 0, line: >= 0, step: >= 0 } && enemy.line < stage.size.X)
        && stage.enemies.Max(enemy => enemy.turn) == stage.turn
        && stage.enemies.DistinctBy(enemy => enemy.id).Count() == stage.enemies.Count
        && stage.startPlayers.DistinctBy(cannon => cannon.type).Count() == stage.startPlayers.Count
        && stage.startPlayers.TrueForAll(cannon => cannon.type == DefenseGamePlayerData.Type.Laser ? stage.isLaser : stage.isNormal)
        && stage.solution[0].IsSameAs(Start()) && IsWon(stage.solution[^1]) && !stage.solution.Exists(IsLost)
        && stage.solution.Zip(stage.solution.Skip(1)).All(pair => Moves(pair.First).Any(move => Play(pair.First, move).IsSameAs(pair.Second)));
}
