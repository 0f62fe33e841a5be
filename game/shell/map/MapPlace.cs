namespace Tamsel;

/// <summary>Puts something where the stage of a level stands on the map, wherever the tables say that is. What lies in it is seen around
/// that stage.</summary>
public sealed class MapPlace : SceneComponent
{
    public int level;

    internal StageChip Chip => Object.GetAbove<StageMapBody>()!.GetStageMap()!.GetStageChip(LevelMaster.Instance.db.GetLevelData(level)!.stage)!;

    /// <summary>A level hides things on the map by a file of its own, such as Level132Map.scene. They lie over all else.
    /// Those of the level that is played come first, so that its run finds them where another level's have the same names.</summary>
    internal static void PutUpThings(IEnumerable<StageChip> chips, SceneObject ground)
    {
        IEnumerable<int> levels = chips.Select(chip => chip.data!.level).Where(level => ground.World!.Content.Has($"Level{level}Map", ".scene"));
        foreach (int level in levels.OrderBy(level => level != User.Instance.currentLevel))
        {
            PutUp($"Level{level}Map", level, ground);
        }
    }

    internal static void PutUp(string scene, int level, SceneObject ground)
    {
        SceneObject things = ResourceManager.Load(scene);
        things.Add<MapPlace>().level = level;
        things.Clone(ground);
    }

    protected override void StartStep() => Transform.Position = Chip.Transform.Position;
}
