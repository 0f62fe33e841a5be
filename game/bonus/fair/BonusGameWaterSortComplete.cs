/*
 * Greets the player who has finished the bonus game given by type. StartStep fills in the texts
 * and swaps the music for a fanfare and fireworks; after that the screen waits for one of its
 * buttons, which return to the fair or share the success.
 */
using static Tamsel.Common;

namespace Tamsel;

/// <summary>The final screen of a bonus game; all four have this one class.</summary>
public sealed class BonusGameWaterSortComplete : SceneComponent
{
    public BonusGame type;
    public Label textLevel = null!;
    public Label textTitle = null!;
    public Label textMessage = null!;
    public SocialShare socialShare = null!;
    public FireworksEffect fireworks = null!;

    public void OnPressCheckButton()
    {
        SoundManager.Instance.PlaySE("Solved");
        BonusGameController.ReturnToBonusMap();
    }

    /// <summary>
    /// A game without a case of its own is shared as the colour sort.
    /// </summary>
    public void OnPressShareButton() => socialShare.Share(1, type switch
    {
        BonusGame.Defense => SocialShare.Type.BonusGameDefense,
        BonusGame.Tactics => SocialShare.Type.BonusGameTactics,
        BonusGame.Labyrinth => SocialShare.Type.BonusGameLabyrinth,
        _ => SocialShare.Type.BonusGameWaterSort,
    });

    protected override void StartStep()
    {
        MessageManager.Instance.SetMessage(textTitle, BonusGameController.TitleOf(type));
        MessageManager.Instance.SetMessage(textMessage, (int)MessageId.BonusGameCompleteMessage);
        // The number of the game's last stage, not one read from the player's progress.
        textLevel.Text = $"LEVEL {BonusGameMaxLevel(type)}";
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("FanfareSpecial");
        fireworks.Play();
    }
}
