using Quorvik.UI;
using Tamsel.Data;

namespace Tamsel;

/// <summary>A menu for whoever tests the game: it tells which level this is, solves stages and begins everything anew.</summary>
public sealed class DebugPopup : Popup
{
    public Label? textLevel;

    public override void Show(Action? callback)
    {
        base.Show(callback);
        LevelData? data = LevelMaster.Instance.db.GetLevelData(User.Instance.currentLevel);
        textLevel!.Text = data is null ? "" : $"Level{data.stage} (data{data.level})";
        GameController.Instance?.RunningLevel?.Pause();
    }

    public override void Hide()
    {
        GameController.Instance?.RunningLevel?.Resume();
        base.Hide();
    }

    /// <summary>Solves all stages up to this one, but leaves their stars.</summary>
    public void OnPressButton(int id) => UnlockAllStages(1, id, isUnlockStar: false);

    public void UnlockAllStages() => UnlockAllStages(1, int.MaxValue, isUnlockStar: true);

    public void UnlockAllStages(int start, int end, bool isUnlockStar)
    {
        foreach (LevelData data in LevelMaster.Instance.db.datas.Where(data => data.stage >= start && data.stage <= end))
        {
            User.Instance.UnlockStage(data.stage);
            User.Instance.StageCleared(data);
            if (isUnlockStar && data.IsStar)
            {
                User.Instance.AquireStar(data);
            }
        }

        User.Instance.SaveUserLevelData();
        GameManager.Instance.SwitchScene("Game");
    }

    /// <summary>Forgets the player, and starts as on the very first day.</summary>
    public void ResetStages()
    {
        BinaryLoader.DeleteAllFiles();
        World.Preferences.Clear();
        User.Instance.InitData();
        World.Open(World.Content.Load("Launch"));
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        Object.Destroy();
    }
}
