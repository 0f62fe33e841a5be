/*
 * Waits frame by frame for the backend and any consent dialog, then loads the player and opens the
 * Game scene. StartStep only starts CoLaunch, which runs these steps in order. InitData has to
 * come before ChooseLevel, which picks the level from the player's progress.
 */
using Tamsel.Data;

namespace Tamsel;

/// <summary>Starts the game where its player has left it.</summary>
public sealed class Launch : SceneComponent
{
    /// <summary>So long it waits for values from outside.</summary>
    private const float Patience = 3;

    protected override void StartStep() => StartRoutine(CoLaunch());

    /// <summary>
    /// Gives 1 to a player without a latest level, and 0, which the end pages also set on the way
    /// to the map, once that level is cleared.
    /// </summary>
    private static int ChooseLevel(User user)
    {
        if (user.GetLatestLevel is not { } latest)
        {
            return 1;
        }

        bool isAnyNew = user.CheckNextStageUnlock(latest);
        latest = user.GetLatestLevel!;
        return (latest.stage == Common.SEASON1_FINAL_STAGE && user.IsSeason1Complete) || user.IsExistUnlockedStage() || latest.isCleared || isAnyNew
            ? 0
            : user.GetLevelData(latest)!.level;
    }

    private IEnumerator CoLaunch()
    {
        Common.SetFlag(Common.PLAYERPREF_LAUNCH_CHECK, true);
        while (!BackendManager.Instance.IsReady)
        {
            yield return null;
        }

        Config.Init();
        // Gives up after about three seconds, whereas the wait for IsReady has no limit.
        for (float timer = World.FrameTime; BackendManager.Instance.IsFetchingRemoteData && timer < Patience; timer += World.FrameTime)
        {
            yield return null;
        }

        if (Config.IsShowCMP)
        {
            CMPManager.Instance.InitConsentInformation();
            while (CMPManager.Instance.IsActive)
            {
                yield return null;
            }
        }

        User.Instance.InitData();
        User.Instance.SetCurrentLevel(ChooseLevel(User.Instance));
        GameManager.Instance.SwitchScene("Game");
        ResourceManager.Prepare("Popup/HintConfirmPopup"); // the first dialog opens as swiftly as all others
    }
}
