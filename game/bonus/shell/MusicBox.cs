using System.Globalization;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>Lets the player choose the music of a bonus game, and remembers his choice.</summary>
public sealed class MusicBox : SceneComponent
{
    /// <summary>The tracks on offer, at least one.</summary>
    public List<int> bgmIndexes = [];

    /// <summary>Which of them plays until he chooses, from 0.</summary>
    public int defaultIndex;
    public Label textId = null!;

    private int currentIndex;
    private string key = "";

    /// <param name="dir">1 for the next track, -1 for the one before.</param>
    public void OnPressChangeButton(int dir)
    {
        int index = (currentIndex + dir + bgmIndexes.Count) % bgmIndexes.Count;
        SetFlag(key, index);
        PlaySound(index);
    }

    protected override void StartStep()
    {
        key = Object.GetAbove<BonusGameLevel>()!.type switch
        {
            BonusGame.Defense => PLAYERPREF_BONUSGAME_DEFENSE_BGM_INDEX,
            BonusGame.Tactics => PLAYERPREF_BONUSGAME_TACTICS_BGM_INDEX,
            BonusGame.Labyrinth => PLAYERPREF_BONUSGAME_LABYRINTH_BGM_INDEX,
            _ => PLAYERPREF_BONUSGAME_WATERSORT_BGM_INDEX,
        };
        PlaySound(GetFlag(key, defaultIndex));
    }

    private void PlaySound(int index)
    {
        if (index < 0 || index >= bgmIndexes.Count)
        {
            SetFlag(key, index = defaultIndex);
        }

        currentIndex = Math.Clamp(index, 0, bgmIndexes.Count - 1);
        SoundManager.Instance.PlayBGM(bgmIndexes[currentIndex]);
        textId.Text = (currentIndex + 1).ToString(CultureInfo.InvariantCulture);
    }
}
