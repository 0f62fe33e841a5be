using Tamsel.Data;
using static Tamsel.Common;

namespace Tamsel;

/// <content>How a level ends, and what follows.</content>
public sealed partial class UIManager
{
    public void ShowVictory()
    {
        victoryCanvas.Show(GameController.Instance.level.ribbonDrop);
        ShowCompleteButton();
    }

    /// <summary>Shows the victory banner fixed to the screen, for levels whose camera moves.</summary>
    public void ShowUIVictory()
    {
        uiVictory.Active = true;
        ShowCompleteButton();
    }

    /// <summary>Puts a headline of its own on the banner. Such an end may be shared.</summary>
    public void ShowVictoryWithMessage(int messageId)
    {
        victoryWithMessage.Active = true;
        levelInfo.plate.Active = false; // the banner will hang there
        MessageManager.Instance.SetMessage(victoryMessage, messageId);
        ShowCompleteButton();
        if (data is { IsNoShare: false })
        {
            StartRoutine(CoShowShareButton(0.5f));
        }
    }

    /// <summary>Leads on, with a word about what became of everybody. After a bonus stage the way leads to the reward or back to the map.</summary>
    public void ShowCompleteButton()
    {
        starPanel.Object.Active = menuButtons.Active = false;
        replayButton.Active = true;
        if (data is { IsBonusLevel: true })
        {
            if (User.Instance.IsCleared(data.stage))
            {
                ShowCheckButton();
            }
            else
            {
                bonusPopup.Show();
            }

            return;
        }

        completeButtons.Active = true;
        completeButton.Interactable = false;
        MessageManager.Instance.SetMessage(completeMessage, COMPLETE_MESSAGE_ID + data!.stage);
        completeAnim.PlayAnim("Default", () => completeButton.Interactable = true, isHandleInputState: false);
    }

    public void ShowCheckButton() => checkButton.Active = true;

    /// <param name="callback">What follows when the player has seen it.</param>
    public void ShowFailed(Action? callback) => StartRoutine(CoShowFailed(failed, callback));

    public void OnPressCheckButton() => ShowMapWithFade(isShowCloseButton: true);

    public void OnPressReplayButton() => OnPressReloadButton();

    public void OnPressShareButton() => socialShare.Share(data!.stage, SocialShare.Type.Normal);

    /// <summary>Goes on to what follows the solved stage.</summary>
    public void OnPressNextButton()
    {
        SoundManager.Instance.PlaySE("Select");
        switch (data!.stage)
        {
            case SEASON1_FINAL_STAGE:
                Credit.IsSeason1Ending = true;
                GameManager.Instance.SwitchScene("Credits");
                break;
            case SEASON2_FINAL_STAGE:
                GameController.Instance.ShowEndRoll();
                break;
            case SEASON3_FINAL_STAGE:
                GameManager.Instance.SwitchScene("CreditsSeason3");
                break;
            default:
                User.Instance.currentLevel = FindNext(data);
                GameManager.Instance.SwitchScene("Game");
                break;
        }
    }

    /// <summary>The map opens instead of a level at the end of a companion's tale, at the end of all, and where it has a new area to announce.</summary>
    private static int FindNext(LevelData data)
    {
        User user = User.Instance;
        if (data.IsBonusLevel)
        {
            return user.GetLatestLevel is { } latest ? user.GetLevelData(latest)!.level : 0;
        }

        if (LevelMaster.Instance.season3_6SpecialDb.IsFinalLevel(data.level))
        {
            return -1;
        }

        return LevelMaster.Instance.GetNextLevel(data) is { } next && !user.IsForceShowMap(next) ? next.level : 0;
    }

    private IEnumerator CoShowShareButton(float time)
    {
        shareButton.Object.Active = true;
        for (float t = 0; t < time;)
        {
            t += World.FrameTime;
            shareButton.Alpha = MathF.Min(t / time, 1);
            yield return null;
        }
    }

    /// <summary>The banner grows for a second and goes.</summary>
    internal static IEnumerator CoShowFailed(SceneObject failed, Action? callback)
    {
        SoundManager.Instance.PlaySE("Miss");
        failed.Active = true;
        yield return Tween.Over(1, done => failed.Transform.LocalScale = new Vector3(1 + (0.2f * done)));
        failed.Active = false;
        callback?.Invoke();
    }
}
