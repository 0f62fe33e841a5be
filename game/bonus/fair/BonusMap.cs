using Quorvik.UI;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>The Puzzle Fair, which takes the place of the stage map. Every way out of it opens a scene anew.</summary>
public sealed class BonusMap : Popup
{
    private const int Music = 12;

    public override void Show(Action? callback)
    {
        base.Show(callback);
        ClearStage();
        SoundManager.Instance.PlayBGM(Music);
        CheckShowUnlockPopup();
    }

    public override void Hide()
    {
        User.Instance.SetCurrentLevel(0);
        GameManager.Instance.SwitchScene("Game");
    }

    private static void CheckShowUnlockPopup()
    {
        if (User.Instance is { IsSeason3Complete: true, IsShowUnlockSeason3BonusGamePopup: false } user)
        {
            MessageManager messages = MessageManager.Instance;
            string game = messages.GetMessage(BonusGameController.TitleOf(BonusGame.Labyrinth));
            MessagePopup news = MessagePopup.Create(messages.GetMessage((int)MessageId.IsUnlocked, "n", game), null, null);
            news.SetOpenSound("Fanfare");
            news.Show(() => user.SetShowUnlockSeason3BonusGamePopup(true));
        }
    }

    /// <summary>Nobody returns to the level that waited behind the map, so it goes and time may run for the stallholders.</summary>
    private void ClearStage()
    {
        GameController.Instance.StopAllRoutines();
        GameController.Instance.DeleteLevel();
        UIManager.Instance.Object.Active = false;
        World.TimeScale = 1;
    }
}
