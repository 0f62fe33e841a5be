/*
 * Init fills the dialog from one tale's data: the title, the special chip, then a stage chip for
 * each level.
 */
using Tamsel.Data;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>The stages of a companion's tale.</summary>
public sealed class StageMapSeason3_6Special : Dialog
{
    public Season3_6SpecialStageChip specialStageChip = null!;
    public List<StageChip> stageChips = [];
    public Label textTitle = null!;

    public void Init(Season3_6SpecialStageData data)
    {
        MessageManager.Instance.SetMessage(textTitle, (int)MessageId.Season3_6SpSectionTitle + data.id);
        specialStageChip.Init(data);
        // stageChips must hold at least as many chips as data.levels has entries, or the index
        // throws; surplus chips stay untouched.
        for (int i = 0; i < data.levels.Count; i++)
        {
            stageChips[i].data = LevelMaster.Instance.db.GetLevelData(data.levels[i]);
            stageChips[i].Show();
        }
    }
}
