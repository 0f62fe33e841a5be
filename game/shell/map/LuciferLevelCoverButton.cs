using Platform.Scene;

namespace Tamsel;

/// <summary>Lies on the stage from which the companions are called. That level goes on when it is pressed, instead of beginning anew.</summary>
public sealed class LuciferLevelCoverButton : SceneComponent
{
    /// <summary>Whether that level is being played.</summary>
    public static bool IsGathering =>
        User.Instance.currentLevel == Common.LUCIFER_LEVEL && GameController.Instance?.level is { IsFinished: false } and IGathering;

    private StageMapBody Body => Object.GetAbove<StageMapBody>()!;

    public void OnPressed() => Body.HideMap();

    protected override void StartStep()
    {
        Object.Active = IsGathering;
        if (IsGathering)
        {
            int stage = LevelMaster.Instance.db.GetLevelData(Common.LUCIFER_LEVEL)!.stage;
            Transform.Position = Body.GetStageMap().GetStageChip(stage)!.Transform.Position;
        }
    }
}
