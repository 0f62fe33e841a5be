using System.Globalization;
using Tamsel.Data;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>Frames every level: the header with its help for whoever is stuck, and what is shown when the level ends.</summary>
public sealed partial class UIManager : SceneSingleton<UIManager>
{
    public VictoryCanvas victoryCanvas = null!;
    public SceneObject failed = null!;
    public LevelInfo levelInfo = null!;
    public SceneObject victoryWithMessage = null!;
    public Label victoryMessage = null!;

    /// <summary>What follows a success, and what is there until then.</summary>
    public SceneObject completeButtons = null!;
    public SceneObject menuButtons = null!;
    public Label completeMessage = null!;
    public SimpleAnimationController completeAnim = null!;
    public Button completeButton = null!;
    public SceneObject replayButton = null!;
    public SocialShare socialShare = null!;
    public SceneObject uiVictory = null!;
    public BonusPopup bonusPopup = null!;
    public SceneObject skipButtonCover = null!;
    public Button skipButton = null!;
    public Label textSkipPrice = null!;
    public Label textVideoBonus = null!;
    public List<HintButton> hintButtons = [];
    public SceneObject mapBadge = null!;

    /// <summary>Leads back to the map after a bonus stage.</summary>
    public SceneObject checkButton = null!;
    public CanvasGroup shareButton = null!;
    public Button videoButton = null!;

    /// <summary>Gems never run out.</summary>
    public SceneObject infiniteIcon = null!;
    public Button mapButton = null!;
    public StarPanel starPanel = null!;

    /// <summary>Holds the hint buttons and the skip button.</summary>
    public Transform menuButtonRect = null!;
    public FindStarPopup findStarPopup = null!;

    /// <summary>Players never see it.</summary>
    public SceneObject debugButton = null!;

    /// <summary>Where the hint buttons stand when there is no skip button beside them.</summary>
    private const float WithoutSkip = -80;

    private LevelData? data;

    public UIManager() => m_dontDestroyOnLoad = false;

    private static Level? Level => GameController.Instance.RunningLevel;

    /// <summary>Sets the header up for a level.</summary>
    public void InitLevel(LevelData _data, bool isSetLevelInfo)
    {
        data = _data;
        if (isSetLevelInfo)
        {
            SetLevelInfo();
        }

        UserLevelData record = User.Instance.GetUserLevelData(data.stage);
        hintButtons.ForEach(button => button.Init(record, this));
        UpdateHeader(anim: false);
        textSkipPrice.Text = Config.SkipPrice.ToString(CultureInfo.InvariantCulture);
        textVideoBonus.Text = $"+{Config.RewardGem}";
        skipButton.Interactable = !record.isCleared;
        skipButtonCover.Active = record.isCleared;
        mapBadge.Active = User.Instance.IsShowBadgeOnMenu();
        bool isStarMode = Level is { IsStarMode: true };
        skipButton.Object.Active = !isStarMode && CanBeSkipped(data);
        starPanel.Object.Active = isStarMode;
        if (isStarMode)
        {
            starPanel.UpdateView();
            menuButtonRect.Area.AnchoredPosition = menuButtonRect.Area.AnchoredPosition with { X = WithoutSkip };
        }
    }

    public void SetLevelInfo() => levelInfo.Show(data!);

    /// <summary>Shows what the player has bought, found or changed since.</summary>
    public void RefreshView()
    {
        if (data is not null)
        {
            InitLevel(data, isSetLevelInfo: false);
        }
    }

    public void UpdateHeader(bool anim) => infiniteIcon.Active = true;

    public void UpdateStarPanelView() => starPanel.UpdateView();

    public void DisableMapButton(bool disable) => mapButton.Interactable = !disable;

    /// <summary>The cloth goes with the plate, since it would hide what the level shows there.</summary>
    public void HideLevelInfo() => levelInfo.Object.Active = false;

    public void HideGemInfo() => infiniteIcon.Parent!.Active = false;

    public void HideHintButton1() => Hide(hintButtons[0].Object);

    public void ShowHintButton1() => Show(hintButtons[0].Object);

    public void HideVideoButton() => Hide(videoButton.Object);

    public void ShowVideoButton() => Show(videoButton.Object);

    /// <summary>Nothing pulses beside a cut-scene, nor after it.</summary>
    public void StopHintButtonBlink() => hintButtons.ForEach(button => button.StopBlink());

    protected override void Init()
    {
        base.Init();
        debugButton.Active = false;
    }

    /// <summary>The last battles have to be fought, and behind the others there must be a stage to go to.</summary>
    private static bool CanBeSkipped(LevelData data) =>
        data is { IsBonusLevel: false, stage: not (SEASON1_FINAL_STAGE or SEASON2_FINAL_STAGE or SEASON3_FINAL_BATTLE_STAGE or SEASON3_FINAL_STAGE) }
        && data.stage != Season3_6SpecialStageDatabase.STAGE_BASE
        && LevelMaster.Instance.db.GetLevelDataByStage(data.stage + 1) is not null;

    private static void Hide(SceneObject thing)
    {
        CanvasGroup group = thing.Get<CanvasGroup>() ?? thing.Add<CanvasGroup>();
        (group.Alpha, group.Interactable, group.BlocksTouches) = (0, false, false);
    }

    private static void Show(SceneObject thing)
    {
        if (thing.Get<CanvasGroup>() is { } group)
        {
            (group.Alpha, group.Interactable, group.BlocksTouches) = (1, true, true);
        }
    }
}
