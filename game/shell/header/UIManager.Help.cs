using System.Globalization;
using Quorvik.UI;
using static Tamsel.Common;

namespace Tamsel;

/// <content>What the buttons of a running level do. The level waits while a dialog is open.</content>
public sealed partial class UIManager
{
    /// <summary>A dialog that shows help opens with this.</summary>
    private const string HelpSound = "Solved2";

    /// <summary>Whether the player could touch the level now, and has nothing in his hand.</summary>
    public bool EnablePressButton() => Level is { disableInput: false, IsDragging: false };

    public void OnPressHintButton(int id)
    {
        if (!EnablePressButton())
        {
            return;
        }

        Level!.Pause();
        if (User.Instance.GetUserLevelData(data!.stage).UseHintState >= id)
        {
            ShowHintPopup(id);
        }
        else
        {
            HintConfirmPopup question = Popup.Create<HintConfirmPopup>("Popup/HintConfirmPopup");
            question.Init(id);
            question.Show();
        }
    }

    public void OnPressStarHintButton()
    {
        if (!EnablePressButton())
        {
            return;
        }

        Level!.Pause();
        if (User.Instance.GetUserStarData(data!.stage).UseHintState > 0)
        {
            ShowStarHintPopup();
        }
        else
        {
            StarHintConfirmPopup question = Popup.Create<StarHintConfirmPopup>("Popup/StarHintConfirmPopup");
            question.Init();
            question.Show();
        }
    }

    public void OnPressSkipButton() => ShowPopup<SkipPopup>("Popup/SkipPopup");

    /// <summary>Explains the pins.</summary>
    public void OnPressHeader() => ShowPopup<LogicGaugePopup>("Popup/LogicGaugePopup");

    public void OnPressPlayVideoButton() => ShowGemPopup();

    public void OnPressGemButton() => ShowGemPopup();

    /// <summary>A player who is stuck may begin anew at any time.</summary>
    public void OnPressReloadButton() => GameController.Instance.ReloadLevel();

    public void OnPressDebugButton() => Popup.Create<DebugPopup>("Popup/DebugPopup").Show();

    /// <summary>The map opens also while the level plays a scene, and after its end.</summary>
    public void OnPressLevelSelectButton()
    {
        if (Level is not { IsDragging: true })
        {
            ShowMapWithFade(isShowCloseButton: true);
        }
    }

    /// <summary>Shows a hint that the player has bought, as a picture or as words.</summary>
    public void ShowHintPopup(int id)
    {
        Level level = Level!;
        Popup popup;
        if (id == 1 ? data!.IsHintImage1 : data!.IsHintImage2)
        {
            HintImagePopup picture = Popup.Create<HintImagePopup>("Popup/HintImagePopup");
            picture.Init(data, id);
            popup = picture;
        }
        else
        {
            MessageManager messages = MessageManager.Instance;
            string title = messages.GetMessage((int)MessageId.Hint, "n", id.ToString(CultureInfo.InvariantCulture));
            popup = MessagePopup.Create(messages.GetMessage(id == 1 ? data.GetHint1MessageId() : data.GetHint2MessageId()), title, null);
        }

        popup.SetOpenSound(HelpSound);
        popup.Show(() =>
        {
            level.OnHintUsed(id);
            level.Resume();
        });
    }

    public void ShowStarHintPopup()
    {
        Level level = Level!;
        StarHintPopup popup = Popup.Create<StarHintPopup>(data!.IsStarHintImage ? STAR_IMAGE_HINT_PATH : STAR_HINT_PATH);
        popup.SetOpenSound(HelpSound);
        popup.Init(data);
        popup.Show(() =>
        {
            if (!popup.IsGiveUpSeleced)
            {
                level.Resume();
            }
        });
    }

    public void ShowGemPopup() => ShowPopup<GemPopup>(GEM_POPUP_PATH);

    /// <param name="isShowCloseButton">Whether the player can go back to where he was.</param>
    public void ShowMap(bool isShowCloseButton)
    {
        StageMap map = Popup.Create<StageMap>("StageMap");
        if (!isShowCloseButton)
        {
            map.DisableCloseButton();
        }

        Level?.Pause();
        map.Show(Level is { } level ? level.Resume : null);
    }

    public void ShowMapWithFade(bool isShowCloseButton)
    {
        Level?.Pause();
        Fader.Fade(10, () =>
        {
            if (!isShowCloseButton)
            {
                GameController.Instance.DeleteLevel();
            }

            ShowMap(isShowCloseButton);
        });
    }

    private void ShowPopup<T>(string path)
        where T : Popup
    {
        if (EnablePressButton())
        {
            Level!.Pause();
            Popup.Create<T>(path).Show(Level.Resume);
        }
    }
}
