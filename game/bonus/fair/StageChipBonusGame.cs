/*
 * Shows a bonus game's title and progress at the fair and opens its stages. Both buttons first ask
 * IsUnlocked and end in Play, one with the stage that the player has reached, the other with his
 * choice from the list.
 */
using Quorvik.UI;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>The stall of a bonus game. It starts the last stage that the player has reached, or lets him choose an earlier one.</summary>
public sealed class StageChipBonusGame : SceneComponent
{
    public BonusGame type;
    public Label textTitle = null!;
    public Label textProgress = null!;
    public Color completeTextColor;

    /// <summary>Shown once the last stage is solved.</summary>
    public SceneObject medal = null!;
    public SceneObject? lockIcon;

    /// <summary>
    /// Only the labyrinth has a condition; the other games are open from the start.
    /// </summary>
    public bool IsUnlocked() => type != BonusGame.Labyrinth || User.Instance.IsSeason3Complete;

    public void OnPressButton()
    {
        if (IsUnlocked())
        {
            Play(User.Instance.BonusGameLevel(type));
        }
        else
        {
            MessagePopup.Create((int)MessageId.ClearSeason3ToUnlock, BonusGameController.TitleOf(type), null).Show();
        }
    }

    public void OnPressLevelSelectButton()
    {
        // A locked game ignores this button; the main one explains the lock.
        if (IsUnlocked())
        {
            BonusGameLevelSelectPopup list = Popup.Create<BonusGameLevelSelectPopup>(BONUS_LEVEL_SELECT_POPUP);
            list.Init(type);
            list.Show(() =>
            {
                // Runs when the list closes. It is 0 if nothing was chosen, and then the player
                // stays at the fair.
                if (list.SelectedLevel > 0)
                {
                    Play(list.SelectedLevel);
                }
            });
        }
    }

    protected override void StartStep()
    {
        MessageManager.Instance.SetMessage(textTitle, BonusGameController.TitleOf(type));
        textProgress.Text = $"{User.Instance.BonusGameLevel(type)}/{BonusGameMaxLevel(type)}";
        medal.Active = User.Instance.IsBonusGameComplete(type);
        textProgress.Color = medal.Active ? completeTextColor : textProgress.Color;
        lockIcon?.Active = !IsUnlocked();
    }

    private void Play(int stage)
    {
        // The stage is selected first, so that the choice stands when the new scene opens.
        new BonusStage(type, stage).Select();
        GameManager.Instance.SwitchScene(BonusGameController.SceneName);
    }
}
