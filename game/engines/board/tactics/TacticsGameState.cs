namespace Tamsel;

/// <summary>A position of a tactics board between two moves. The rules make a new one for each move and never change an old one.</summary>
public sealed class TacticsGameState
{
    /// <summary>The number of moves that have led to it.</summary>
    public int turn;
    public List<TacticsPlayerData> players = [];

    /// <summary>Those who are still alive.</summary>
    public List<TacticsEnemyData> enemies = [];

    public bool IsWon => enemies.Count == 0;

    public bool IsLost => !IsWon && players.TrueForAll(player => player.IsDown);

    /// <summary>The friend who has made the last move, or -1 at the start.</summary>
    public int LastMover => turn > 0 ? players.FindIndex(player => player.turn == turn) : -1;

    /// <summary>The hearts of the foe on a tile, or 0.</summary>
    public int HeartsAt(Cell pos) => enemies.Find(enemy => enemy.pos == pos)?.hp ?? 0;

    /// <summary>The friend on a tile, or -1.</summary>
    public int PlayerAt(Cell pos) => players.FindIndex(player => player.pos == pos);

    public TacticsGameState Copy() =>
        new() { turn = turn, players = players.ConvertAll(player => player.Copy()), enemies = enemies.ConvertAll(enemy => enemy.Copy()) };
}
