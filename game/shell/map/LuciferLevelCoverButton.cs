namespace Tamsel;

/// <summary>Lies on the stage from which the companions are called. That level goes on when it is pressed, instead of beginning anew.</summary>
public sealed class LuciferLevelCoverButton : SceneComponent
{
    /// <summary>Whether that level is being played.</summary>
    public static bool IsGathering =>
        User.Instance.currentLevel == Common.LUCIFER_LEVEL && GameController.Instance?.RunningLevel is { IsFinished: false } and IGathering;

    public void OnPressed() => Object.GetAbove<StageMapBody>()!.HideMap();

    protected override void StartStep() => Object.Active = IsGathering;
}
