using Platform.Sounds;
using Quorvik.UI;

namespace Tamsel;

/// <summary>Tells the player, once for each of two seasons, that stars hide in the levels he has solved.</summary>
public sealed class StageMapStarPopup : Popup
{
    /// <summary>What is heard while the stars are on their way.</summary>
    public Sound effectSound = null!;

    private int season = 1;

    public void Init(int season) => this.season = season;

    protected override void OnClosed()
    {
        if (season == 1)
        {
            User.Instance.SetStageMapStarPopupOn();
        }
        else
        {
            User.Instance.SetStageMapStarPopup2On();
        }

        base.OnClosed();
        SoundManager.Instance.ResumeBGM();
        Object.Destroy();
    }
}
