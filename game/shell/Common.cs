/*
 * Holds the constants, enums and small lookups that the game's code refers to, and keeps no state
 * of its own. The flag methods form one path to the preferences of the current World: the bool
 * forms translate to 1 and 0 and pass through the int forms, so both work on the same entries. The
 * remaining methods only compute, turning an enum value or a number into a level limit, a step on
 * a grid or a text number. As the constants are compile-time values, another assembly that uses
 * them keeps the old ones until it is rebuilt.
 */
namespace Tamsel;

/// <summary>Numbers, names and paths that the whole game shares. Those of stages and saves are part of what players have on their disks.</summary>
public static class Common
{
    /// <summary>
    /// Level.StartDrag gives this order to the held unit. SortUnits numbers units upwards from 0,
    /// so the held one stays in front of them only while their orders remain below 100.
    /// </summary>
    public const int DRAGGING_SPRITE_ORDER = 100;
    public const int COMPLETE_MESSAGE_ID = 1000;
    public const int SEASON1_FINAL_STAGE = 70;
    public const int SEASON2_FINAL_STAGE = 156;
    public const int SEASON3_FINAL_BATTLE_STAGE = 311;
    public const int SEASON3_FINAL_STAGE = 312;

    // Levels whose trick is played on the stage map.
    public const int PEGASUS_LEVEL = 132;
    public const int CONNECT_LEVEL = 154;
    public const int SNOW_LEVEL = 201;
    public const int MAGE_FLOZEN_LEVEL = 204;
    public const int SKULL_LEVEL = 262;
    /// <summary>
    /// This number and the next exceed SEASON3_FINAL_STAGE, 312, so that constant is no upper bound
    /// for level numbers.
    /// </summary>
    public const int LUCIFER_LEVEL = 331;
    public const int GEAR_LEVEL = 328;

    public const int BONUSGAME_WATERSORT_MAXLEVEL = 200;
    public const int BONUSGAME_DEFENSE_MAXLEVEL = 40;
    public const int BONUSGAME_TACTICS_MAXLEVEL = 80;
    public const int BONUSGAME_LABYRINTH_MAXLEVEL = 70;
    public const int BONUSMAP_UNLOCK_STARNUM = 55;
    public const int NUM_GOAT_COIN = 6;
    public const int NUM_FAIRY = 8;

    public const string SAVEDATA_GEM = "Gem";
    public const string SAVEDATA_LEVELDATA = "LevelData";
    public const string SAVEDATA_STARDATA = "StarData";
    public const string SAVEDATA_GOATCOIN = "GoatCoin";
    public const string SAVEDATA_FAIRY = "Fairy";

    public const string INFO_POPUP_PATH = "Popup/InfoPopup";
    public const string STARINFO_POPUP_PATH = "Popup/StarInfoPopup";
    public const string STAGEMAP_STAR_POPUP_PATH = "Popup/StageMapStarPopup";
    public const string STAGEMAP_STAREFFECT_PATH = "Popup/StageMapStarEffect";
    public const string STAGEMAP_PEGASUS_PATH = "Popup/StageMapPegasus";
    public const string PATH_FADER = "Popup/Fader";
    public const string ENDROLL_PATH = "Popup/EndRoll";
    public const string ENDROLL_FINALPAGE_PATH = "Popup/EndRollFinalPage";
    public const string BONUSMAP_PATH = "BonusMap";
    public const string STAGEMAP_SEASON1_2 = "StageMapSeason1-2";
    public const string STAGEMAP_SEASON3 = "StageMapSeason3";
    public const string STAGEMAP_SEASON3_6SP = "StageMapSeason3_6Special";
    public const string STAR_HINT_PATH = "Popup/StarHintPopup";
    public const string STAR_IMAGE_HINT_PATH = "Popup/StarHintImagePopup";
    public const string STAR_GIVEUP_PATH = "Popup/StarGiveupPopup";
    public const string SETTING_POPUP_PATH = "Popup/SettingPopup";
    public const string LANGUAGE_SETTING_POPUP_PATH = "Popup/LanguageSettingPopup";
    public const string GEM_POPUP_PATH = "Popup/GemPopup";
    public const string BONUS_HINT_CONFIRM_PATH = "Popup/BonusGameHintConfirmPopup";
    public const string BONUS_LEVEL_SELECT_POPUP = "Popup/BonusGameLevelSelectPopup";
    public const string BONUS_LEVEL_WATERSORT_COMPLETE = "Popup/BonusGameWaterSortComplete";
    public const string BONUS_LEVEL_TACTICS_COMPLETE = "Popup/BonusGameTacticsComplete";
    public const string BONUS_LEVEL_DEFENSE_COMPLETE = "Popup/BonusGameDefenseComplete";
    public const string BONUS_LEVEL_LABYRINTH_COMPLETE = "Popup/BonusGameLabyrinthComplete";
    public const string COLORSORTGAME_FILE_PATH = "ColorSortGame/colorSortLevel";
    public const string DEFENSEGAME_FILE_PATH = "DefenseGame/defenseGameLevel";
    public const string TACTICSGAME_FILE_PATH = "TacticsGame/tacticsGameLevel";
    /// <summary>
    /// Ends with a slash, as the next two do, so a name can be appended directly; the three paths
    /// above end in the beginning of a name.
    /// </summary>
    public const string ONESTROKEMAZE_FILE_PATH = "OneStrokeMaze/";
    public const string ONESTROKEMAZE_SOLVEDATA_FILE_PATH = "OneStrokeMaze/SolveData/";
    public const string LOCALIZE_IMAGE_PATH = "LocalizeImage/";

    /// <summary>
    /// The strings, not the constant names, are the keys in the preferences. After a change to a
    /// string, the value stored under the old one is no longer found, and GetFlag falls back to its
    /// default.
    /// </summary>
    public const string PLAYERPREF_LAUNCH_CHECK = "Launched";
    public const string PLAYERPREF_HEADERHINT = "HeaderHint";
    public const string PLAYERPREF_COMPLETE_ALL_LEVELS = "CompleteAllLevels";
    public const string PLAYERPREF_IS_SHOW_STARPOPUP = "IsShowStarPopup";
    public const string PLAYERPREF_IS_SHOW_STARPOPUP2 = "IsShowStarPopup2";
    public const string PLAYERPREF_NUM_LAUNCH_SEASON2END = "NumLaunchSeason2End";
    public const string PLAYERPREF_SHOW_UNLOCK_MESSAGE_ID = "ShowUnlockMessageId";
    public const string PLAYERPREF_IS_SET_STARLEVEL_TO_NORMAL = "IsSetStarLvNormal";
    public const string PLAYERPREF_SHOW_UNLOCK_BONUSMAP = "ShowUnlockBonusMap";
    public const string PLAYERPREF_SHOW_UNLOCK_SEASON3_BONUSGAME = "ShowUnlockSeason3BonusGame";
    public const string PLAYERPREF_SHOW_UNLOCK_SEASON3 = "ShowUnlockSeason3";
    public const string PLAYERPREF_BONUSGAME_WATERSORT_LEVEL = "BonusGameWaterSortLevel";
    public const string PLAYERPREF_BONUSGAME_DEFENSE_LEVEL = "BonusGameDefenseLevel";
    public const string PLAYERPREF_BONUSGAME_TACTICS_LEVEL = "BonusGameTacticsLevel";
    public const string PLAYERPREF_BONUSGAME_LABYRINTH_LEVEL = "BonusGameLabyrinthLevel";
    public const string PLAYERPREF_BONUSGAME_WATERSORT_IS_COMPLETE = "BonusGameWaterSortIsComplete";
    public const string PLAYERPREF_BONUSGAME_DEFENSE_IS_COMPLETE = "BonusGameDefenseIsComplete";
    public const string PLAYERPREF_BONUSGAME_TACTICS_IS_COMPLETE = "BonusGameTacticsIsComplete";
    public const string PLAYERPREF_BONUSGAME_LABYRINTH_IS_COMPLETE = "BonusGameLabyrinthIsComplete";
    public const string PLAYERPREF_BONUSGAME_WATERSORT_HINTLEVEL = "BonusGameWaterSortHintLevel";
    public const string PLAYERPREF_BONUSGAME_DEFENSE_HINTLEVEL = "BonusGameDefenseHintLevel";
    public const string PLAYERPREF_BONUSGAME_TACTICS_HINTLEVEL = "BonusGameTacticsHintLevel";
    public const string PLAYERPREF_BONUSGAME_LABYRINTH_HINTLEVEL = "BonusGameLabyrinthHintLevel";
    public const string PLAYERPREF_BONUSGAME_WATERSORT_BGM_INDEX = "BonusGameWaterSortBgmIndex";
    public const string PLAYERPREF_BONUSGAME_DEFENSE_BGM_INDEX = "BonusGameDefenseBgmIndex";
    public const string PLAYERPREF_BONUSGAME_TACTICS_BGM_INDEX = "BonusGameTacticsBgmIndex";
    public const string PLAYERPREF_BONUSGAME_LABYRINTH_BGM_INDEX = "BonusGameLabyrinthBgmIndex";
    public const string PLAYERPREF_BONUSGAME_TACTICS_PRINCESS_USED = "BonusGameTacticsPrincessUsed";

    /// <summary>
    /// With None at -1, the characters count from 0, Abel, to 7, Gil. A default value is therefore
    /// Abel and not None, and a name inserted in the middle shifts the numbers after it.
    /// </summary>
    public enum Character
    {
        None = -1,
        Abel,
        Charlotte,
        Patrick,
        Gordon,
        King,
        Pepe,
        Kai,
        Gil,
    }

    /// <summary>
    /// The four sides run clockwise from 0, so (d + 2) % 4 is the opposite side: Left is 3, and 5 %
    /// 4 = 1 is Right. None is 4 and must be excluded before such arithmetic, which would turn it
    /// into a side.
    /// </summary>
    public enum Dir
    {
        Top,
        Right,
        Bottom,
        Left,
        None,
    }

    /// <summary>
    /// Counts from 1, so a default value of 0 names no game, though BonusGameMaxLevel still answers
    /// it with the Tactics limit.
    /// </summary>
    public enum BonusGame
    {
        WaterSort = 1,
        Defense,
        Tactics,
        Labyrinth,
    }

    /// <summary>Texts that the code asks for.</summary>
    public enum MessageId
    {
        /// <summary>
        /// GetChapterId adds ids up to 13 to this base, so 13 gives text 23; the numbers that
        /// follow the base are thus taken.
        /// </summary>
        CharacterName = 10,
        Free = 46,
        Hint = 50,
        HowToSolve = 64,
        HintConfirmPopup = 66,
        StarMessage = 76,
        NewAdventureUnlocked = 77,
        BonusMapUnlocked = 80,
        Credits = 2000,
        ThanksMessage2 = 2006,
        BonusMapName = 2013,
        BonusGameCompleteMessage = 2021,
        GoatCoin = 5000,
        CoinHintConfirm = 5001,
        FairyHint = 5002,
        FairyHintConfirm = 5003,
        Twitter = 30000,
        TwitterSimple = 30001,
        TwitterSeason2Complete = 30002,
        TwitterWaterSortComplete = 30003,
        TwitterDefenseComplete = 30004,
        TwitterTacticsComplete = 30005,
        TwitterSeason3Complete = 30006,
        TwitterLabyrinthComplete = 30007,
        Language = 40000,
        LevelOnly = 50000,
        Bonus = 50001,
        Season = 50002,
        /// <summary>
        /// The base for ids from 14 on: 14 gives 60014. An id of 100 would land on
        /// Season3_6SpSectionTitle, so ids must stay below that.
        /// </summary>
        AdditionalChapterName = 60000,
        Season3_6SpSectionTitle = 60100,
        SaveUnreadable = 90010,
        SaveWaits = 90011,
        ClearSeason3ToUnlock = 90100,
        IsUnlocked = 90101,
    }

    /// <summary>
    /// True only for a stored 1. A missing key counts as 0 and reads as false, and so does a number
    /// such as 2, so counters need the form with a default.
    /// </summary>
    public static bool GetFlag(string key) => GetFlag(key, 0) == 1;

    public static int GetFlag(string key, int defaultValue) => World.Current.Preferences.GetInt(key, defaultValue);

    public static void SetFlag(string key, bool isTrue) => SetFlag(key, isTrue ? 1 : 0);

    public static void SetFlag(string key, int value) => World.Current.Preferences.Set(key, value);

    /// <summary>
    /// Tactics has no arm of its own and shares the last one with values outside the enum. A game
    /// added to the enum needs an arm here, or its limit is 80.
    /// </summary>
    public static int BonusGameMaxLevel(BonusGame type) => type switch
    {
        BonusGame.WaterSort => BONUSGAME_WATERSORT_MAXLEVEL,
        BonusGame.Defense => BONUSGAME_DEFENSE_MAXLEVEL,
        BonusGame.Labyrinth => BONUSGAME_LABYRINTH_MAXLEVEL,
        _ => BONUSGAME_TACTICS_MAXLEVEL,
    };

    /// <summary>
    /// Y grows upwards, so Top is +1, and the steps of opposite sides cancel out. None and values
    /// outside the enum give the default cell instead of an exception.
    /// </summary>
    public static Cell DirToVec(Dir dir) => dir switch
    {
        Dir.Top => new Cell(0, 1),
        Dir.Right => new Cell(1, 0),
        Dir.Bottom => new Cell(0, -1),
        Dir.Left => new Cell(-1, 0),
        _ => default,
    };

    /// <summary>The text with the title of an area of the map. Those that came later are numbered elsewhere.</summary>
    public static int GetChapterId(int id) => (id <= 13 ? (int)MessageId.CharacterName : (int)MessageId.AdditionalChapterName) + id;
}
