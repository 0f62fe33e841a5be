using Quorvik.UI;

namespace Tamsel;

/// <content>What the buttons of a running level do. The level waits while a dialog is open.</content>
public sealed partial class UIManager
{
    /// <summary>Whether the player could touch the level now, and has nothing in his hand.</summary>
    public bool EnablePressButton() => Level is { disableInput: false, IsDragging: false };

    public void OnPressHintButton(int id)
    {
        if (EnablePressButton())
        {
            Level!.Pause();
            ShowHintPopup(id);
        }
    }

    public void OnPressHeader()
    {
    }

    public void OnPressLevelSelectButton()
    {
        if (Level is not { IsDragging: true })
        {
            ShowMapWithFade(isShowCloseButton: true);
        }
    }

    /// <summary>Shows a hint that the player has bought.</summary>
    public void ShowHintPopup(int id)
    {
        Level level = Level!;
        MessagePopup popup = MessagePopup.Create(id == 1 ? data!.GetHint1MessageId() : data!.GetHint2MessageId(), null);
        popup.SetOpenSound("Solved2");
        popup.Show(() =>
        {
            level.OnHintUsed(id);
            level.Resume();
        });
    }

    public void ShowStarHintPopup()
    {
    }

    public void ShowGemPopup()
    {
    }

    public void ShowMap(bool isShowCloseButton)
    {
    }

    public void ShowMapWithFade(bool isShowCloseButton)
    {
    }
}
