namespace Tamsel;

/// <summary>Puts something where the stage of a level stands on the map, wherever the tables say that is. What lies in it is seen around
/// that stage.</summary>
public sealed class MapPlace : SceneComponent
{
    public int level;

    protected override void StartStep()
    {
        int stage = LevelMaster.Instance.db.GetLevelData(level)!.stage;
        Transform.Position = Object.GetAbove<StageMapBody>()!.GetStageMap()!.GetStageChip(stage)!.Transform.Position;
    }
}
