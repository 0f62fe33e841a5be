using System.Diagnostics.CodeAnalysis;
using Crypt;
using Quorvik.UI;
using Tamsel.Data;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>All that the game remembers about its player. Every change is saved before anything else happens.</summary>
public sealed partial class User : SceneSingleton<User>
{
    private const int FramesBetweenTries = 300;

    /// <summary>Never shown and never spent: whoever wants help gets it.</summary>
    public int Gem { get; private set; }

    /// <summary>How often the game has started since the end of season 2.</summary>
    public int NumLaunchSeason2End { get; set; }

    public bool IsShowStageMapStarPopup => GetFlag(PLAYERPREF_IS_SHOW_STARPOPUP);

    public bool IsShowStageMapStarPopup2 => GetFlag(PLAYERPREF_IS_SHOW_STARPOPUP2);

    /// <summary>The last area of the map that was announced.</summary>
    public int ShowUnlockMessageId => GetFlag(PLAYERPREF_SHOW_UNLOCK_MESSAGE_ID, 0);

    public bool IsShowUnlockBonusMapPopup => GetFlag(PLAYERPREF_SHOW_UNLOCK_BONUSMAP);

    public bool IsShowUnlockSeason3BonusGamePopup => GetFlag(PLAYERPREF_SHOW_UNLOCK_SEASON3_BONUSGAME);

    public bool IsShowUnlockSeason3Popup => GetFlag(PLAYERPREF_SHOW_UNLOCK_SEASON3);

    /// <summary>Whether a level hides its star no longer once that has been found.</summary>
    public bool IsSetStarFoundLevelToNormal => GetFlag(PLAYERPREF_IS_SET_STARLEVEL_TO_NORMAL);

    /// <summary>Whether the running level must start anew because of that.</summary>
    public bool IsStarLevelSettingChanged { get; set; }

    /// <summary>The level that opens next. 0 opens the stage map, and -1 the map with the companions' tales.</summary>
    public int currentLevel { get; set; } = 1;

    [AllowNull]
    private List<UserLevelData> userLevelDatas
    {
        get => field ??= BinaryLoader.LoadList<UserLevelData>(SAVEDATA_LEVELDATA) ?? [];
        set;
    }

    [AllowNull]
    private List<UserStarData> userStarDatas
    {
        get => field ??= BinaryLoader.LoadList<UserStarData>(SAVEDATA_STARDATA) ?? [];
        set;
    }

    /// <summary>Reads what was saved. A new player may play stage 1.</summary>
    public void InitData()
    {
        World.Content.Chores.Run(() => AES.Encrypt([], out _)); // takes its time when it is first used, and the first save must not
        Gem = BinaryLoader.LoadInt(SAVEDATA_GEM) ?? Config.InitialGem;
        userLevelDatas = null;
        userStarDatas = null;
        coins.Load();
        fairies.Load();
        if (userLevelDatas.Count == 0)
        {
            UnlockStage(1);
        }
        else
        {
            SaveUserLevelData(); // whoever has a full disk hears of it before he plays
        }

        if (IsSeason2Complete)
        {
            NumLaunchSeason2End = GetFlag(PLAYERPREF_NUM_LAUNCH_SEASON2END, 0) + 1;
            SetFlag(PLAYERPREF_NUM_LAUNCH_SEASON2END, NumLaunchSeason2End);
        }
    }

    public void SaveUserLevelData() => BinaryLoader.Save(userLevelDatas, SAVEDATA_LEVELDATA);

    public void SaveUserStarData() => BinaryLoader.Save(userStarDatas, SAVEDATA_STARDATA);

    /// <summary>The record of a stage; whoever asks for a new one begins it.</summary>
    public UserLevelData GetUserLevelData(int stage)
    {
        UserLevelData? data = userLevelDatas.Find(data => data.stage == stage);
        if (data is null)
        {
            userLevelDatas.Add(data = new UserLevelData { stage = stage });
        }

        return data;
    }

    public UserStarData GetUserStarData(int stage)
    {
        UserStarData? data = userStarDatas.Find(data => data.stage == stage);
        if (data is null)
        {
            userStarDatas.Add(data = new UserStarData { stage = stage });
        }

        return data;
    }

    public LevelData? GetLevelData(UserLevelData userLevelData) => LevelMaster.Instance.db.GetLevelDataByStage(userLevelData.stage);

    public bool IsCleared(int stage) => GetUserLevelData(stage).isCleared;

    public bool IsClearedOrSkipped(int stage) => GetUserLevelData(stage) is { isCleared: true } or { IsSkipped: true };

    public bool IsStarAquired(int stage) => GetUserStarData(stage).isCleared;

    public void StartLevel(LevelData data)
    {
        UserLevelData record = GetUserLevelData(data.stage);
        if (!record.isLaunched)
        {
            AnalyticsManager.Instance?.LevelStart(data.stage);
            record.isLaunched = true;
            SaveUserLevelData();
        }
    }

    public void StartStarLevel(LevelData data)
    {
        UserStarData record = GetUserStarData(data.stage);
        if (!record.isLaunched)
        {
            AnalyticsManager.Instance?.StarStart(data.stage);
            record.isLaunched = true;
            SaveUserStarData();
        }
    }

    public void UseHint(int stage, int id)
    {
        UserLevelData record = GetUserLevelData(stage);
        if (record.UseHintState < id)
        {
            record.UseHintState = id;
            SaveUserLevelData();
            AnalyticsManager.Instance?.UseHint(stage, id);
        }
    }

    public void UseStarHint(int stage)
    {
        UserStarData record = GetUserStarData(stage);
        if (record.UseHintState == 0)
        {
            record.UseHintState = 1;
            SaveUserStarData();
            AnalyticsManager.Instance?.UseStarHint(stage);
        }
    }

    public bool HasGem(int val) => true;

    public bool UseGem(int val) => true;

    public void AddGem(int val)
    {
        Gem += val;
        BinaryLoader.Save(Gem, SAVEDATA_GEM);
    }

    public void SetCurrentLevel(int level) => currentLevel = level;

    public void SetStageMapStarPopupOn() => SetFlag(PLAYERPREF_IS_SHOW_STARPOPUP, true);

    public void SetStageMapStarPopup2On() => SetFlag(PLAYERPREF_IS_SHOW_STARPOPUP2, true);

    public void SetUnlockMessageId(int id) => SetFlag(PLAYERPREF_SHOW_UNLOCK_MESSAGE_ID, id);

    public void SetShowUnlockBonusMapPopup(bool on) => SetFlag(PLAYERPREF_SHOW_UNLOCK_BONUSMAP, on);

    public void SetShowUnlockSeason3BonusGamePopup(bool on) => SetFlag(PLAYERPREF_SHOW_UNLOCK_SEASON3_BONUSGAME, on);

    public void SetShowUnlockSeason3Popup(bool on) => SetFlag(PLAYERPREF_SHOW_UNLOCK_SEASON3, on);

    public void SetStarFoundLevelToNormal(bool on) => SetFlag(PLAYERPREF_IS_SET_STARLEVEL_TO_NORMAL, on);

    /// <summary>Tries again what could not be read or written. Saving takes in all that a file holds.</summary>
    public void CatchUp()
    {
        SaveFiles files = BinaryLoader.Files;
        files.WriteAll();
        if (files.IsBehind)
        {
            files.IsBehind = false;
            SaveUserLevelData();
            SaveUserStarData();
            coins.Save();
            fairies.Save();
        }

        if (World.Preferences.IsWaiting)
        {
            World.Preferences.Save();
        }
    }

    /// <summary>The player is told of trouble with his files when a scene is there to tell it in.</summary>
    protected override void FrameStep()
    {
        SaveFiles files = BinaryLoader.Files;
        if (World.FrameCount % FramesBetweenTries == 0)
        {
            CatchUp();
            if (World.Preferences.IsWaiting)
            {
                files.Tell(MessageId.SaveWaits);
            }
        }

        if (World.Preferences.WasDamaged)
        {
            files.Tell(MessageId.SaveUnreadable);
        }

        if (files.News.Count > 0 && Popup.NumActive == 0 && InputManager.Instance is not { IsEnableInput: false } && GameController.Instance is not null)
        {
            GameController game = GameController.Instance;
            game.RunningLevel?.Pause();
            MessagePopup.Create((int)files.News.Dequeue(), null).Show(() => game.RunningLevel?.Resume());
        }
    }
}
