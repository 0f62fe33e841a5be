using System.Globalization;
using Platform.Resources;
using Tamsel;

namespace Corvane;

/// <summary>Which files a level is played from.</summary>
public sealed class BonusLabyrinthLevelMaster(Content content)
{
    private readonly List<int> ids = [.. content.Table(nameof(BonusLabyrinthLevelMaster), row => int.Parse(row[1], CultureInfo.InvariantCulture))];

    public int GetStageId(int level) => level <= ids.Count ? ids[level - 1] : throw new FormatException($"the labyrinth's table has no level {level}");

    /// <summary>A level's rules, and the positions of its solution. Without a solution file that is only the start.</summary>
    /// <exception cref="FormatException">A file is damaged, or the stage's is missing.</exception>
    public (OneStrokeMazeRules Rules, List<OneStrokeMazeHistory> Solution) Load(int level) => LoadById(GetStageId(level));

    private (OneStrokeMazeRules Rules, List<OneStrokeMazeHistory> Solution) LoadById(int id)
    {
        OneStrokeMazeRules rules = new(StageFile.Read<StageEditData>(content, Common.ONESTROKEMAZE_FILE_PATH + id, OneStrokeMazeRules.IsSound));
        string path = Common.ONESTROKEMAZE_SOLVEDATA_FILE_PATH + id;
        List<OneStrokeMazeHistory> solveHistories = [rules.Start];
        if (content.Has(path, ".json"))
        {
            StageFile.Read<SolveData>(content, path, solveData => (solveHistories = solveData.Replay(rules)).Count > 1);
        }

        return (rules, solveHistories);
    }
}
