using System.Globalization;
using Quorvik.UI;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>Plays one stage of the bonus game that the player has chosen, and frames it with what all four share: the header, the
/// banners and the way on.</summary>
public sealed class BonusGameController : GameController
{
    public const string SceneName = "BonusGame";

    public SceneObject uiCanvas = null!;
    public VictoryCanvas victoryCanvas = null!;
    public SceneObject nextButton = null!;
    public Label textTitle = null!;
    public Label textLevel = null!;
    public SceneObject failed = null!;

    /// <summary>The gems never run out, so the header shows neither their number nor a way to more.</summary>
    public SceneObject infiniteIcon = null!;

    private const string bonusColorSortGameTemplate = "BonusColorSortGame";
    private const string bonusDefenseGameTemplate = "BonusDefenseGame";
    private const string bonusTacticsGameTemplate = "BonusTacticsGame";
    private const string bonusLabyrinthGameTemplate = "BonusLabyrinthGame";
    private const int StageUnreadableMessage = 90102;

    private Routine? failure;

    public BonusGameLevel bonusLevel { get; private set; } = null!;

    /// <summary>The scene file of a game.</summary>
    public static string TemplateOf(BonusGame type) => type switch
    {
        BonusGame.WaterSort => bonusColorSortGameTemplate,
        BonusGame.Defense => bonusDefenseGameTemplate,
        BonusGame.Tactics => bonusTacticsGameTemplate,
        _ => bonusLabyrinthGameTemplate,
    };

    /// <summary>The message with the name of a game.</summary>
    public static int TitleOf(BonusGame type) => (int)MessageId.BonusMapName + (int)type;

    public static void ReturnToBonusMap()
    {
        StageMap.ForceShowBonusMap = true;
        User.Instance.SetCurrentLevel(0);
        GameManager.Instance.SwitchScene("Game");
    }

    public void UpdateHeader(bool anim) => infiniteIcon.Active = true;

    public void ShowLevel(int level) =>
        textLevel.Text = $"{MessageManager.Instance.GetMessage((int)MessageId.LevelOnly)} {level.ToString(CultureInfo.InvariantCulture)}";

    public void ShowVictory()
    {
        victoryCanvas.Show();
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Fanfare");
        nextButton.Active = true;
    }

    public void HideVictory() => victoryCanvas.Object.Active = false;

    /// <param name="callback">What follows when the player has seen it.</param>
    public void ShowFailed(Action? callback) => failure = StartRoutine(UIManager.CoShowFailed(failed, callback));

    /// <summary>Begins a lost stage anew.</summary>
    public override void ReloadLevel()
    {
        World.Own<Defeat>().IsFresh = true;
        GameManager.Instance.ReloadScene(SceneName);
    }

    public void OnPressCloseButton()
    {
        failure?.Stop(); // its end would begin the stage anew
        ReturnToBonusMap();
    }

    public void OnPressReloadButton()
    {
        SoundManager.Instance.PlaySE("Popup");
        GameManager.Instance.SwitchScene(SceneName);
    }

    public void OnPressNextButton()
    {
        if (bonusLevel.IsCompleteAll)
        {
            ShowCompleteAll();
        }
        else
        {
            bonusLevel.SetCurrentStageNext();
            GameManager.Instance.SwitchScene(SceneName);
        }
    }

    /// <summary>Puts the game's final screen in the place of its last stage.</summary>
    public void ShowCompleteAll()
    {
        uiCanvas.Active = false;
        HideVictory();
        ResourceManager.LoadAndInstantiate(
            bonusLevel.type switch
            {
                BonusGame.WaterSort => BONUS_LEVEL_WATERSORT_COMPLETE,
                BonusGame.Defense => BONUS_LEVEL_DEFENSE_COMPLETE,
                BonusGame.Tactics => BONUS_LEVEL_TACTICS_COMPLETE,
                _ => BONUS_LEVEL_LABYRINTH_COMPLETE,
            },
            useCache: false);
        bonusLevel.Object.Active = false;
    }

    /// <summary>Tells whether the stage begins anew because it was lost, and forgets it.</summary>
    internal bool ForgetDefeat()
    {
        Defeat last = World.Own<Defeat>();
        bool isFresh = last.IsFresh;
        last.IsFresh = false;
        return isFresh;
    }

    /// <summary>Reads what a stage needs. If a file is missing or damaged, the player is told so and led back to the bonus map.</summary>
    internal bool TryLoad(Action read)
    {
        try
        {
            read();
            return true;
        }
        catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException)
        {
            bonusLevel?.Object.Active = false;
            Console.Error.WriteLine(error.Message);
            World.Slips?.Add(error.Message);
            MessagePopup.Create(StageUnreadableMessage, TitleOf(User.Instance.SelectedBonusGame), null).Show(ReturnToBonusMap);
            return false;
        }
    }

    /// <summary>Opens the chosen game, unless it is there already.</summary>
    protected override void StartStep()
    {
        BonusGame type = User.Instance.SelectedBonusGame;
        MessageManager.Instance.SetMessage(textTitle, TitleOf(type));
        TryLoad(() =>
        {
            level = bonusLevel = World.Find<BonusGameLevel>() ?? ResourceManager.LoadAndInstantiate(TemplateOf(type), useCache: false).Get<BonusGameLevel>()!;
            bonusLevel.Init(this);
        });
    }

    private sealed class Defeat
    {
        public bool IsFresh { get; set; }
    }
}
