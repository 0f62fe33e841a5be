using System.Runtime.CompilerServices;

namespace Tamsel;

/// <summary>Prices, times and switches. All but the constants can be changed from outside, and count from then on.</summary>
public static class Config
{
    public const int StarHintPrice = 30;
    public const int BonusHintPrice = 20;

    /// <summary>The price in the labyrinth.</summary>
    public const int BonusHintPrice2 = 30;

    private const string PLAYERPREF_REVIEW = "Review";

    private static readonly Dictionary<string, int> Defaults = new()
    {
        [nameof(HintPrice1)] = 20,
        [nameof(HintPrice2)] = 30,
        [nameof(SkipPrice)] = 40,
        [nameof(RewardGem)] = 20,
        [nameof(InitialGem)] = 50,
        [nameof(ReviewLevel1)] = 21,
        [nameof(ReviewLevel2)] = 50,
        [nameof(HeaderHintPopupLevel)] = 4,
        [nameof(HintBlinkTime1)] = 30,
        [nameof(HintBlinkTime2)] = 30,
        [nameof(BonusLevelGem)] = 20,
        [nameof(BonusLevelVideoVal)] = 5,
        [nameof(IsFreeHintLevel1)] = 1,
        [nameof(IsShowTwitterButtonJp)] = 1,
        [nameof(IsShowTwitterButtonEn)] = 1,
        [nameof(StarGiveupPrice)] = 40,
        [nameof(IsShowStarAfterSeason2Complete)] = 1,
        [nameof(IsHideEndrollTwitterButton)] = 1,
        [nameof(IsShowCMP)] = 1,
    };

    public static int HintPrice1 => Get();

    /// <summary>Also the price of a hint for a coin or a fairy.</summary>
    public static int HintPrice2 => Get();

    public static int SkipPrice => Get();

    public static int RewardGem => Get();

    public static int InitialGem => Get();

    /// <summary>The stages that ask for a review.</summary>
    public static int ReviewLevel1 => Get();

    public static int ReviewLevel2 => Get();

    /// <summary>The stage that explains the pins of the header.</summary>
    public static int HeaderHintPopupLevel => Get();

    /// <summary>After how many idle seconds a hint button blinks.</summary>
    public static int HintBlinkTime1 => Get();

    public static int HintBlinkTime2 => Get();

    public static int BonusLevelGem => Get();

    public static int BonusLevelVideoVal => Get();

    public static bool IsFreeHintLevel1 => IsOn();

    public static bool IsShowTwitterButtonJp => IsOn();

    public static bool IsShowTwitterButtonEn => IsOn();

    public static int StarGiveupPrice => Get();

    /// <summary>Whether the stars of season 2 can be looked for as soon as its end roll is over.</summary>
    public static bool IsShowStarAfterSeason2Complete => IsOn();

    public static bool IsHideEndrollTwitterButton => IsOn();

    /// <summary>Whether the player is asked for his consent, where that is required.</summary>
    public static bool IsShowCMP => IsOn();

    public static void Init() => BackendManager.Instance.FetchRemoteConfig();

    /// <summary>Which request for a review the stage begins with; -1 if none.</summary>
    public static int IsShowReviewPopup(int level) => level == ReviewLevel1 ? 1 : level == ReviewLevel2 ? 2 : -1;

    public static bool IsReviewShowen(int id) => Common.GetFlag(PLAYERPREF_REVIEW + id, 0) > 0;

    public static void ShowReview(int id) => Common.SetFlag(PLAYERPREF_REVIEW + id, true);

    /// <summary>A scene that is played alone has no back end.</summary>
    private static int Get([CallerMemberName] string key = "") =>
        BackendManager.Instance?.GetInt(key, Defaults[key]) ?? Defaults[key];

    private static bool IsOn([CallerMemberName] string key = "") => Get(key) > 0;
}
