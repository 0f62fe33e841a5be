using Tamsel.Data;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>The rules by which the player gets on: what opens what, what he has found, and how far he is in the bonus games.</summary>
public sealed partial class User
{
    private readonly Collectibles<GoatCoinUserData> coins = new(SAVEDATA_GOATCOIN, NUM_GOAT_COIN);
    private readonly Collectibles<FairyUserData> fairies = new(SAVEDATA_FAIRY, NUM_FAIRY);

    public bool IsSeason1Complete => IsCleared(SEASON1_FINAL_STAGE);

    public bool IsSeason2Complete => IsCleared(SEASON2_FINAL_STAGE);

    public bool IsSeason3Complete => IsCleared(SEASON3_FINAL_STAGE);

    /// <summary>How many stars have been found.</summary>
    public int NumStar => userStarDatas.Count(data => data.isCleared);

    public bool IsBonusMapUnlocked => IsSeason2StarUnlocked() && NumStar >= BONUSMAP_UNLOCK_STARNUM;

    /// <summary>The last open stage of the main path.</summary>
    public UserLevelData? GetLatestLevel => userLevelDatas
        .Where(data => IsUnlocked(data) && GetLevelData(data)!.IsWorldMapAndNotSeason3_6SpStage).MaxBy(data => data.stage);

    public List<GoatCoinUserData> GoatCoins => coins.Records;

    public List<FairyUserData> Fairies => fairies.Records;

    public bool IsCompleteGoatCoin => coins.IsComplete;

    public bool IsCompleteFairy => fairies.IsComplete;

    /// <summary>The bonus game and its stages that the player has picked; 0 until then.</summary>
    public BonusGame SelectedBonusGame { get; set; } = BonusGame.WaterSort;

    public int SelectedBonusGameWaterSortLevel { get; private set; }

    public int SelectedBonusGameDefenseLevel { get; private set; }

    public int SelectedBonusGameTacticsLevel { get; private set; }

    public int SelectedBonusGameLabyrinthLevel { get; private set; }

    /// <summary>The later stars wait for the next start of the game.</summary>
    public bool IsSeason2StarUnlocked() => IsSeason2Complete && NumLaunchSeason2End > 0;

    public bool IsStarModeUnlocked(LevelData data) => data.stage <= SEASON1_FINAL_STAGE ? IsSeason1Complete : IsSeason2StarUnlocked();

    /// <summary>How many stars can be found by now.</summary>
    public int NumTotalStar()
    {
        int last = IsSeason2StarUnlocked() ? SEASON2_FINAL_STAGE : IsSeason1Complete ? SEASON1_FINAL_STAGE : 0;
        return LevelMaster.Instance.db.datas.Count(data => data.IsStar && data.stage <= last);
    }

    public void AquireStar(LevelData data)
    {
        UserStarData record = GetUserStarData(data.stage);
        if (!record.isCleared)
        {
            record.isCleared = true;
            AnalyticsManager.Instance?.StarAquired(data.stage);
            SaveUserStarData();
        }
    }

    /// <summary>A stage may ask for stars, even when everything before it is solved.</summary>
    public bool IsUnlocked(UserLevelData udt) =>
        udt.isUnlocked && GetLevelData(udt) is { } data && (data.UnlockStarNum <= 0 || NumStar >= data.UnlockStarNum);

    public bool IsUnlocked(int stage) => IsUnlocked(GetUserLevelData(stage));

    /// <summary>Whoever calls it saves the stages.</summary>
    public void UnlockStage(int stage) => GetUserLevelData(stage).isUnlocked = true;

    public void StageCleared(LevelData data)
    {
        if (IsForceShowMap(data))
        {
            SetUnlockMessageId(data.LockId);
        }

        UserLevelData record = GetUserLevelData(data.stage);
        bool isNew = !record.isCleared;
        if (isNew)
        {
            record.isCleared = true;
            AnalyticsManager.Instance?.LevelComplete(data.stage);
        }

        if (!CheckNextStageUnlock(record) && isNew)
        {
            SaveUserLevelData();
        }
    }

    /// <summary>A skipped stage opens what a solved one opens.</summary>
    public void SkipStage(LevelData data)
    {
        UserLevelData record = GetUserLevelData(data.stage);
        record.IsSkipped = true;
        AnalyticsManager.Instance?.LevelSkip(data.stage);
        if (!CheckNextStageUnlock(record))
        {
            SaveUserLevelData();
        }
    }

    /// <summary>Opens and saves what follows a solved stage. Tells whether anything was still closed.</summary>
    public bool CheckNextStageUnlock(UserLevelData data)
    {
        bool isAnyNew = data is { isCleared: true } or { IsSkipped: true } && GetLevelData(data) is { } level && OpenAfter(level);
        if (isAnyNew)
        {
            SaveUserLevelData();
        }

        return isAnyNew;
    }

    /// <summary>Whether the stage begins an area that the map has to announce first.</summary>
    public bool IsForceShowMap(LevelData level) => level.LockId > 0 && level.LockId > ShowUnlockMessageId;

    /// <summary>Whether an area is open and was not announced yet.</summary>
    public bool IsExistUnlockedStage() =>
        IsSeason1Complete && LevelMaster.Instance.db.datas.Exists(data => IsForceShowMap(data) && IsUnlocked(data.stage));

    /// <summary>Whether there is something new on the map, or to do.</summary>
    public bool IsShowBadgeOnMenu() => currentLevel is PEGASUS_LEVEL or CONNECT_LEVEL
        || userLevelDatas.Exists(data => data is { IsBonusStage: true, isUnlocked: true, isLaunched: false });

    public GoatCoinUserData? GetGoatCoinData(int level) => coins.Get(level);

    public FairyUserData? GetFairyData(int level) => fairies.Get(level);

    public bool IsGoatCoin(int level) => coins.Get(level) is { IsGet: true };

    public bool IsFairy(int level) => fairies.Get(level) is { IsGet: true };

    public bool IsGoatCoinHintUsed(int level) => coins.Get(level) is { IsUseHint: true };

    public bool IsFairyHintUsed(int level) => fairies.Get(level) is { IsUseHint: true };

    public bool AquireGoatCoin(int level) => coins.Acquire(level);

    public bool AquireFairy(int level) => fairies.Acquire(level);

    public void UseGoatCoinHint(int level) => coins.UseHint(level);

    public void UseFairyHint(int level) => fairies.UseHint(level);

    public void ResetGoatCoin() => coins.Reset();

    public void ResetFairy() => fairies.Reset();

    /// <summary>The last stage of the game that is open.</summary>
    public int BonusGameLevel(BonusGame type) => GetFlag(LevelKey(type), 1);

    public void SetBonusGameLevel(BonusGame type, int level)
    {
        if (level > BonusGameLevel(type))
        {
            SetFlag(LevelKey(type), level);
        }
    }

    public bool IsBonusGameComplete(BonusGame type) => GetFlag(CompleteKey(type));

    public void SetBonusGameComplete(BonusGame type) => SetFlag(CompleteKey(type), true);

    /// <summary>The stage that the player has chosen since the game was started; 0 if he has not.</summary>
    public int SelectedBonusGameLevel(BonusGame type) => type switch
    {
        BonusGame.WaterSort => SelectedBonusGameWaterSortLevel,
        BonusGame.Defense => SelectedBonusGameDefenseLevel,
        BonusGame.Labyrinth => SelectedBonusGameLabyrinthLevel,
        _ => SelectedBonusGameTacticsLevel,
    };

    public void SetSelectedBonusGameLevel(BonusGame type, int level)
    {
        switch (type)
        {
            case BonusGame.WaterSort:
                SelectedBonusGameWaterSortLevel = level;
                break;
            case BonusGame.Defense:
                SelectedBonusGameDefenseLevel = level;
                break;
            case BonusGame.Labyrinth:
                SelectedBonusGameLabyrinthLevel = level;
                break;
            default:
                SelectedBonusGameTacticsLevel = level;
                break;
        }
    }

    private static string LevelKey(BonusGame type) => type switch
    {
        BonusGame.WaterSort => PLAYERPREF_BONUSGAME_WATERSORT_LEVEL,
        BonusGame.Defense => PLAYERPREF_BONUSGAME_DEFENSE_LEVEL,
        BonusGame.Labyrinth => PLAYERPREF_BONUSGAME_LABYRINTH_LEVEL,
        _ => PLAYERPREF_BONUSGAME_TACTICS_LEVEL,
    };

    private static string CompleteKey(BonusGame type) => type switch
    {
        BonusGame.WaterSort => PLAYERPREF_BONUSGAME_WATERSORT_IS_COMPLETE,
        BonusGame.Defense => PLAYERPREF_BONUSGAME_DEFENSE_IS_COMPLETE,
        BonusGame.Labyrinth => PLAYERPREF_BONUSGAME_LABYRINTH_IS_COMPLETE,
        _ => PLAYERPREF_BONUSGAME_TACTICS_IS_COMPLETE,
    };

    /// <summary>Opens the next stage, and the bonus stages that wait for this one.</summary>
    private bool OpenAfter(LevelData level)
    {
        if (LevelMaster.Instance.IsEnd(level))
        {
            return false;
        }

        bool isAnyNew = LevelMaster.Instance.GetNextLevel(level) is { } next && Open(next);
        foreach (LevelData bonus in LevelMaster.Instance.db.datas)
        {
            isAnyNew |= bonus.IsBonusLevel && bonus.PrevStage == level.stage && Open(bonus);
        }

        return isAnyNew;
    }

    private bool Open(LevelData level)
    {
        UserLevelData record = GetUserLevelData(level.stage);
        bool isNew = !record.isUnlocked;
        record.isUnlocked = true;
        return isNew;
    }
}
