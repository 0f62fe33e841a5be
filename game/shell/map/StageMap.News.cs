using Quorvik.UI;
using Tamsel.Data;
using static Tamsel.Common;

namespace Tamsel;

/// <content>What the map has to announce. Whatever the player has heard once is never said again.</content>
public sealed partial class StageMap
{
    /// <summary>Whether the end of season 2 is far enough behind, and season 3 has not been announced.</summary>
    private static bool IsShowSeason3Unlock => User.Instance is { IsBonusMapUnlocked: true, IsShowUnlockSeason3Popup: false };

    private static bool IsShowSageTownUnlock => User.Instance is { IsBonusMapUnlocked: true, IsShowUnlockBonusMapPopup: false };

    private void Announce(User user)
    {
        if (!user.IsShowStageMapStarPopup)
        {
            StartRoutine(CoShowStarPopup(1));
        }
        else if (user.IsSeason2StarUnlocked() && !user.IsShowStageMapStarPopup2)
        {
            StartRoutine(CoShowStarPopup(2));
        }
        else if (IsShowSeason3Unlock)
        {
            ShowNewAdventure(() =>
            {
                user.SetShowUnlockSeason3Popup(true);
                if (IsShowSageTownUnlock)
                {
                    ShowUnlockSageTownPopup();
                }
            });
        }
        else if (IsShowSageTownUnlock)
        {
            body!.ScrollToTop();
            ShowUnlockSageTownPopup();
        }
        else
        {
            CheckUnlockedStage(user);
        }
    }

    private static void ShowNewAdventure(Action callback)
    {
        SoundManager.Instance.PlaySE("Fanfare");
        MessagePopup.Create((int)MessageId.NewAdventureUnlocked, null).Show(callback);
    }

    private static void ShowUnlockSageTownPopup()
    {
        MessagePopup.Create((int)MessageId.BonusMapUnlocked, null).Show(() => User.Instance.SetShowUnlockBonusMapPopup(true));
        SoundManager.Instance.PlaySE("Fanfare");
    }

    /// <summary>Shows the last area that has opened since the player was here. Only the first one of season 2 is worth a fanfare.</summary>
    private void CheckUnlockedStage(User user)
    {
        LevelData? area = stageChips!.Select(chip => chip.data!).Where(user.IsForceShowMap).OrderByDescending(data => data.LockId)
            .FirstOrDefault(data => user.IsUnlocked(data.stage));
        if (area is null)
        {
            return;
        }

        StageChip chip = GetStageChip(area.stage)!;
        ScrollTo(chip);
        chip.Select();
        if (area.stage == SEASON1_FINAL_STAGE + 1)
        {
            ShowNewAdventure(() => user.SetUnlockMessageId(area.LockId));
        }
        else
        {
            user.SetUnlockMessageId(area.LockId);
        }
    }

    /// <summary>Stars fall over the map, and the player hears what they are about. A level that waits behind the map goes on waiting.</summary>
    private IEnumerator CoShowStarPopup(int season)
    {
        float pace = World.TimeScale;
        World.TimeScale = 1;
        if (season == 1)
        {
            ScrollTo(GetStageChip(SEASON1_FINAL_STAGE));
        }
        else
        {
            body!.ScrollToTop();
        }

        yield return null;
        SoundManager.Instance.PauseBGM();
        SceneObject effect = ResourceManager.LoadAndInstantiate(STAGEMAP_STAREFFECT_PATH, useCache: false);
        StageMapStarPopup popup = Create<StageMapStarPopup>(STAGEMAP_STAR_POPUP_PATH);
        popup.Init(season);
        SoundManager.Instance.PlaySE(popup.effectSound);
        yield return 3;
        effect.Destroy();
        World.TimeScale = pace;
        popup.Show();
        ScrollTo(GetStageChip(season == 1 ? 1 : SEASON1_FINAL_STAGE + 1));
    }
}
