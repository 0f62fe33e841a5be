using Quorvik.UI;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>Leads from the stage map to the bonus games. It is there from the end of season 2 on, and opens when enough stars are found.</summary>
public sealed class BonusMapButton : SceneComponent
{
    public StageMap stageMap = null!;
    public SceneObject lockImage = null!;
    public Label textStarNum = null!;

    /// <summary>Marks a game that has come since.</summary>
    public SceneObject newBadge = null!;

    public void OnPressButton()
    {
        if (User.Instance.IsBonusMapUnlocked)
        {
            stageMap.ShowBonusMap(isSaveSeason: true);
        }
        else
        {
            MessagePopup.Create((int)MessageId.StarMessage, null).Show();
        }
    }

    protected override void StartStep()
    {
        User user = User.Instance;
        Object.Active = user.IsSeason2StarUnlocked();
        lockImage.Active = !user.IsBonusMapUnlocked;
        textStarNum.Text = $"<color=#E2A799>{user.NumStar}</color>/{BONUSMAP_UNLOCK_STARNUM}";
        newBadge.Active = user is { IsBonusMapUnlocked: true, IsSeason3Complete: true, IsShowUnlockSeason3BonusGamePopup: false };
    }
}
