using Platform.Resources;

namespace Tamsel;

/// <summary>A row of the lane defence's table.</summary>
/// <param name="id">The number of its stage file.</param>
/// <param name="bgId">Its sea, from 1.</param>
public sealed record DefenseGameLevelData(int id, int bgId)
{
    /// <exception cref="FormatException">The file is missing or damaged.</exception>
    public DefenseGameStageData ReadStage(Content content) =>
        StageFile.Read<DefenseGameStageData>(content, Common.DEFENSEGAME_FILE_PATH + id, stage => new DefenseGameRules(stage).IsSound());
}
