namespace Tamsel.Data;

/// <summary>One companion's tale: special stages that are played in this order.</summary>
/// <param name="id">Its number on the map.</param>
/// <param name="levels">The numbers of its levels.</param>
public sealed class Season3_6SpecialStageData(int id, List<int> levels)
{
    public int id { get; } = id;

    public List<int> levels { get; } = levels;

    public int FirstLevel => levels[0];

    public bool IsLevel(int _level) => levels.Contains(_level);

    public bool IsFinalLevel(int _level) => levels[^1] == _level;

    public bool IsComplete() => levels.TrueForAll(level => User.Instance.IsClearedOrSkipped(StageOf(level)));

    public bool IsUnlocked() => levels.Exists(level => User.Instance.IsUnlocked(StageOf(level)));

    private static int StageOf(int level) => LevelMaster.Instance.db.StageOf(level);
}
