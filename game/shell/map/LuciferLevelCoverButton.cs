namespace Tamsel;

/// <summary>Lies on the stage from which the companions are called. That level goes on when it is pressed, instead of beginning anew.</summary>
public sealed class LuciferLevelCoverButton : SceneComponent
{
    /// <summary>Whether that level is being played.</summary>
    public static bool IsGathering =>
        User.Instance.currentLevel == Common.LUCIFER_LEVEL && GameController.Instance?.RunningLevel is { IsFinished: false } and IGathering;

    private StageMapBody Map => Object.GetAbove<StageMapBody>()!;

    public void OnPressed() => Map.HideMap();

    /// <summary>The companions are far below the stage. The second one stands between all others.</summary>
    public void ShowCompanions() => Map.ScrollTo(Map.Object.GetAllBelow<Season3_6SpecialStageChip>(hiddenToo: true).Find(chip => chip.id == 2)!.Transform);

    protected override void StartStep() => Object.Active = IsGathering;
}
