using Quorvik.UI;
using Tamsel.Data;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>The screen between all levels: the world of a season with every stage on it. Whenever it opens, it shows the player where he is,
/// and announces at most one thing that is new.</summary>
public sealed partial class StageMap : Popup
{
    public Button closeButton = null!;

    /// <summary>The number of found stars. They are a secret until the end of season 1.</summary>
    public SceneObject starView = null!;
    public Label textNumStar = null!;

    /// <summary>What the maps of the seasons are hung up in.</summary>
    public SceneObject frame = null!;
    public SceneObject SettingIcon = null!;

    private const int FadeFrames = 10;

    private List<StageChip>? stageChips;
    private StageMapBody? body;
    private Camera? covered;

    /// <summary>The next map leads on to the bonus map at once.</summary>
    public static bool ForceShowBonusMap { get => Wish.IsForBonusMap; set => Wish.IsForBonusMap = value; }

    /// <summary>The next map opens with the info menu.</summary>
    public static bool ForceShowInfoPopup { get => Wish.IsForInfo; set => Wish.IsForInfo = value; }

    /// <summary>The map opens over the level that was just skipped: a gate follows it, and he who skips lacks the stars.</summary>
    public static bool ForceShowGate { get => Wish.IsForGate; set => Wish.IsForGate = value; }

    /// <summary>The stage that a hint has just named, which the next map has in sight; 0 for none.</summary>
    public static int SoughtStage { get => Wish.SoughtStage; set => Wish.SoughtStage = value; }

    /// <summary>The season the player has turned to; 0 if he has not.</summary>
    public static int SelectedSeason { get => Wish.Season; set => Wish.Season = value; }

    /// <summary>The season that is shown. The first two share a map.</summary>
    public int currentSeason { get; private set; }

    private static Wishes Wish => World.Current.Own<Wishes>();

    private static LevelData FirstOfSeason3 => LevelMaster.Instance.db.GetLevelDataByStage(SEASON2_FINAL_STAGE + 1)!;

    private static LevelData? CurrentLevel => LevelMaster.Instance.db.GetLevelData(User.Instance.currentLevel);

    public override void Show(Action? callback)
    {
        base.Show(callback);
        if (ForceShowBonusMap)
        {
            ForceShowBonusMap = false;
            ShowBonusMap(isSaveSeason: false);
            return;
        }

        LevelData? level = CurrentLevel;
        InitMap(ChooseSeason(level), isSwitchSeason: false);
        if (GameController.Instance is { RunningLevel: null })
        {
            DisableCloseButton(); // there is nothing to go back to
        }

        if (ForceShowInfoPopup)
        {
            ForceShowInfoPopup = false;
            ShowInfoPopup();
        }
        else if (currentSeason == 3 && level is not null && LevelMaster.Instance.season3_6SpecialDb.GetDataByLevel(level.level) is { } group)
        {
            ShowSeason3_6SpecialPopup(group);
        }
    }

    /// <summary>Puts up the map of a season, with the stage in sight at which the player is.</summary>
    /// <param name="season">The number of the season.</param>
    /// <param name="isSwitchSeason">Whether he comes from the other map.</param>
    public void InitMap(int season, bool isSwitchSeason)
    {
        currentSeason = season;
        body = World.Content.Load(season == 3 ? STAGEMAP_SEASON3 : STAGEMAP_SEASON1_2).Clone(frame).Get<StageMapBody>()!;
        body.Init(this);
        stageChips = body.Object.GetAllBelow<StageChip>(hiddenToo: true);
        MapPlace.PutUpThings(stageChips, body.map.Get<Landscape>()!.ground);
        User user = User.Instance;
        starView.Active = user.IsSeason1Complete;
        textNumStar.Text = $"{user.NumStar}/{user.NumTotalStar()}";
        if (season == 3 && user.currentLevel == -1)
        {
            ReturnFromTale(user);
        }

        ShowCurrentStage(isSwitchSeason);
        if (user.IsSeason1Complete)
        {
            Announce(user);
        }

        UpdateChips();
    }

    /// <summary>Turns to another season in the dark.</summary>
    public void SwitchMap(int season)
    {
        User.Instance.currentLevel = 0;
        SelectedSeason = season;
        Fader.Fade(FadeFrames, () =>
        {
            ResetMap();
            InitMap(season, isSwitchSeason: true);
        });
    }

    public void ResetMap()
    {
        stageChips = null;
        body?.Object.Destroy();
        body = null;
    }

    /// <param name="isSaveSeason">Whether the player comes back to this season.</param>
    public void ShowBonusMap(bool isSaveSeason)
    {
        SelectedSeason = isSaveSeason ? currentSeason : SelectedSeason;
        Create<Popup>(BONUSMAP_PATH).Show();
        DestroyMap();
    }

    public StageChip? GetStageChip(int stage) => stageChips?.Find(chip => chip.data?.stage == stage);

    public void ScrollTo(StageChip? chip)
    {
        if (chip is not null)
        {
            body!.ScrollTo(chip.Transform);
        }
    }

    public void ShowInfoPopup() => Create<InfoPopup>(INFO_POPUP_PATH).Show();

    public void OnPressInfoButton() => ShowInfoPopup();

    public void OnPressStarInfoButton() => Create<StarInfoPopup>(STARINFO_POPUP_PATH).Show();

    /// <summary>Shows the next stage that still hides its star.</summary>
    public void OnPressStarIcon()
    {
        User user = User.Instance;
        int last = user.IsSeason2StarUnlocked() ? SEASON2_FINAL_STAGE : SEASON1_FINAL_STAGE;
        if (LevelMaster.Instance.db.datas.Find(data => data.IsStar && data.stage <= last && !user.IsStarAquired(data.stage)) is { } next)
        {
            SoundManager.Instance.PlaySE("Select2");
            ScrollTo(GetStageChip(next.stage));
        }
    }

    /// <summary>Shows the stages of a companion's tale.</summary>
    public static void ShowSeason3_6SpecialPopup(Season3_6SpecialStageData data)
    {
        StageMapSeason3_6Special popup = Create<StageMapSeason3_6Special>(STAGEMAP_SEASON3_6SP);
        popup.Init(data);
        popup.Show();
    }

    /// <summary>The level behind the map is the present one again, whatever the map has marked. It begins anew if its star comes or goes.</summary>
    public void OnPressCloseButton()
    {
        User.Instance.currentLevel = GameController.Instance?.RunningLevel is { data.level: > 0 and var waiting } ? waiting : User.Instance.currentLevel;
        if (User.Instance.IsStarLevelSettingChanged)
        {
            User.Instance.IsStarLevelSettingChanged = false;
            GameManager.Instance.SwitchScene("Game");
        }
        else
        {
            Hide();
        }
    }

    public void HideNoSound() => OnClosed();

    public void DisableCloseButton() => closeButton.Interactable = false;

    /// <summary>What lies behind the map need not be drawn.</summary>
    protected override void EnableStep()
    {
        base.EnableStep();
        covered = World.Camera;
        covered.Enabled = false;
    }

    protected override void DisableStep()
    {
        base.DisableStep();
        if (covered != null)
        {
            covered.Enabled = true;
        }
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        DestroyMap();
    }

    /// <summary>Only the chips that can be seen are there. The back key does not close the map.</summary>
    protected override void FrameStep() => UpdateChips();

    private static bool IsInSeason3(LevelData level) => level.IsSeason3Stage || level.IsSeason3BonusStage;

    /// <summary>Season 3 is a secret until it is announced, and then it comes first.</summary>
    private static int ChooseSeason(LevelData? level)
    {
        User user = User.Instance;
        SelectedSeason = level is null ? SelectedSeason : 0;
        if (IsShowSeason3Unlock)
        {
            user.currentLevel = FirstOfSeason3.level;
            return 3;
        }

        bool isSeason3 = level is not null ? IsInSeason3(level) : user.GetLatestLevel is { stage: > SEASON2_FINAL_STAGE };
        return !user.IsShowUnlockSeason3Popup ? 2 : SelectedSeason is >= 1 and <= 3 ? SelectedSeason : isSeason3 ? 3 : 1;
    }

    /// <summary>After a companion's tale the main path goes on where the tales begin.</summary>
    private void ReturnFromTale(User user)
    {
        const int Base = Season3_6SpecialStageDatabase.STAGE_BASE;
        if (user.GetLatestLevel is { stage: >= Base })
        {
            user.currentLevel = LevelMaster.Instance.db.GetLevelDataByStage(Base)!.level;
        }

        DisableCloseButton();
    }

    private void ShowCurrentStage(bool isSwitchSeason)
    {
        bool isSeason3 = currentSeason == 3;
        if (CurrentLevel is not { } level)
        {
            DisableCloseButton();
            ShowLatestStage(isSwitchSeason);
        }
        else if (GetStageChip(level.stage) is { } chip)
        {
            chip.Select();
            ScrollTo(chip);
        }
        else if (!isSeason3 && IsInSeason3(level))
        {
            body!.ScrollToTop();
        }
        else if (isSeason3 && LevelMaster.Instance.season3_6SpecialDb.GetDataByLevel(level.level) is { } group
            && body!.Object.GetAllBelow<Season3_6SpecialStageChip>().Find(chip => chip.id == group.id) is { } tale)
        {
            tale.Select(true);
            body.ScrollTo(tale.Transform);
        }

        ScrollTo(GetStageChip(SoughtStage));
        SoughtStage = 0;
    }

    private void ShowLatestStage(bool isSwitchSeason)
    {
        bool isSeason3 = currentSeason == 3;
        int latest = User.Instance.GetLatestLevel?.stage ?? 1;
        if (isSwitchSeason && isSeason3)
        {
            body!.ScrollToBottom();
        }
        else if (isSwitchSeason || (!isSeason3 && latest > SEASON2_FINAL_STAGE))
        {
            body!.ScrollToTop();
        }
        else
        {
            ScrollTo(GetStageChip(latest));
        }
    }

    private void UpdateChips()
    {
        for (int i = 0; i < stageChips?.Count; i++)
        {
            StageChip chip = stageChips[i];
            bool isInScreen = chip.IsInScreen();
            if (isInScreen && !chip.IsCurrentInScreen)
            {
                chip.Show();
            }
            else if (!isInScreen && chip.IsCurrentInScreen)
            {
                chip.Hide();
            }
        }
    }

    private void DestroyMap()
    {
        ResetMap();
        Object.Destroy();
    }

    /// <summary>What other screens ask of the next map.</summary>
    private sealed class Wishes
    {
        public bool IsForBonusMap { get; set; }

        public bool IsForInfo { get; set; }

        public bool IsForGate { get; set; }

        public int Season { get; set; }

        public int SoughtStage { get; set; }
    }
}
