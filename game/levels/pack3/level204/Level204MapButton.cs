using Quorvik.Module;
using Tamsel.Data;

namespace Tamsel;

/// <summary>The peak on the stage map. It can be pressed only while its level waits behind the map.</summary>
public sealed class Level204MapButton : SceneComponent
{
    private const int LevelNumber = 204;

    public Button button = null!;
    public SceneObject lockImage = null!;

    /// <summary>What draws the eye to the button while a press leads to the peak.</summary>
    public SceneObject beacon = null!;

    private bool isActive;

    private static Level204? Duel => GameController.Instance?.RunningLevel as Level204;

    public void OnPressButton()
    {
        if (!isActive)
        {
            return;
        }

        button.Interactable = false;
        if (Duel is not { State: 0 } duel)
        {
            return;
        }

        SoundManager.Instance.PlaySE("Solved2");
        World.TimeScale = 1;
        Fader.Fade(30, () =>
        {
            Object.GetAbove<StageMapBody>()!.HideMapNoSound();
            duel.SetMountainScene();
        });
    }

    protected override void StartStep()
    {
        bool isUnlocked = User.Instance.IsUnlocked(LevelMaster.Instance.db.GetLevelData(LevelNumber)!.stage);
        isActive = isUnlocked && User.Instance.currentLevel == LevelNumber && Duel is { IsFinished: false };
        (lockImage.Active, button.Interactable, beacon.Active) = (!isUnlocked, isActive, isActive && Duel is { State: 0, mountain.Active: false });
    }
}
