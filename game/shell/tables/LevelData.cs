namespace Tamsel.Data;

/// <summary>What the level table says about a level: its number is that of its files, its stage is the number that the player sees.</summary>
public sealed class LevelData
{
    public int level;
    public int stage;
    public int bgmIndex;

    /// <summary>Which pin the header shows, from pure inspiration (1) to pure reasoning (5).</summary>
    public int IRScore;
    public bool IsHintImage1;
    public bool IsHintImage2;
    public bool IsStar;
    public bool IsStarHintImage;

    /// <summary>The stage that opens this bonus stage.</summary>
    public int PrevStage;
    public int UnlockStarNum;

    /// <summary>The area of the map that begins here and is announced once.</summary>
    public int LockId;
    public bool IsNoShare;

    /// <summary>Whether a goat coin, or a fairy, is hidden in the level.</summary>
    public bool IsGoatCoin;
    public bool IsFairy;

    public bool IsBonusLevel => stage is >= 1001 and <= 1999;

    public int bonusStageId => stage - 1000;

    public bool IsWorldMapStage => stage < 1000;

    public bool IsSeason3_6SpStage => stage is >= Season3_6SpecialStageDatabase.STAGE_START and <= Season3_6SpecialStageDatabase.STAGE_END;

    public bool IsWorldMapAndNotSeason3_6SpStage => IsWorldMapStage && !IsSeason3_6SpStage;

    public bool IsSeason3Stage => stage is > Common.SEASON2_FINAL_STAGE and <= 999;

    public bool IsSeason3BonusStage => IsBonusLevel && PrevStage > Common.SEASON2_FINAL_STAGE;

    public int StarHintMessageId => stage + 20000;

    public int GetTitleMessageId() => MessageId(0);

    public int GetHint1MessageId() => MessageId(1);

    public int GetHint2MessageId() => MessageId(2);

    public string HintImagePath(int id, bool isStar) => $"HintImages/level{level}_{(isStar ? "star" : id)}";

    /// <summary>Three texts follow each other for every level; the late levels have a row of numbers for each kind.</summary>
    private int MessageId(int kind) => level < 294 ? (3 * level) + 98 + kind : level + 60000 + (10000 * kind);
}
