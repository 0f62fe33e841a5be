using Quorvik.UI;

namespace Tamsel;

/// <summary>The tactics bonus game: a <see cref="TacticsBoard"/> that is laid out from the file of a stage, with undo, redo and a hint that
/// plays the solution.</summary>
public sealed class BonusTacticsGame : TacticsBoard, IBonusGame<TacticsGameState>
{
    public BonusGameLevel level = null!;

    /// <summary>The scenes of the sets, each with a <see cref="BonusTacticsBgSet"/>. Only the stage's own is loaded.</summary>
    public List<string> bgSet = [];

    /// <summary>The friends, in the order of their types.</summary>
    public List<BonusTacticsUnit> unitTemplates = [];

    /// <summary>The middle of the reserve.</summary>
    public SceneObject playerBoard = null!;

    /// <summary>A small board is enlarged and a large one shrunk until its longer side has this length, but no more than by <see cref="maxScale"/>.</summary>
    public float boardSide = 12.6f;
    public float maxScale = 1.3f;

    /// <summary>The fill and the rim of the tile under Charlotte.</summary>
    public List<Color> markerPrincessColor = [];
    public string princessHowtoPopupTemplate = "";

    private const float ReservePitch = 4;
    private const float ReserveWidth = 10;

    /// <summary>The seconds in which the hint carries a friend to his tile.</summary>
    private const float CarryTime = 0.3f;

    private TacticsGameStageData stageData = null!;
    private BonusHistory<TacticsGameState> history = null!;

    /// <summary>The hint's buttons never wait: they cut the step short that is being shown.</summary>
    public bool IsBusy => IsAttacking && !history.IsSolveMode;

    public bool IsShowing => IsAttacking;

    protected override string? Mistake => null;

    public void ShowNextState(TacticsGameState state)
    {
        SetBoardFromState(stageData.solution[state.turn - 1]);
        StartRoutine(CoShowStep(units[state.LastMover], state.players[state.LastMover].pos));
    }

    public void OnStopSolveMode()
    {
        SetBoardFromState(history.Current);
        ShowOutcome();
    }

    public void ShowPrincessHowtoPopup()
    {
        if (!level.disableInput)
        {
            level.Pause();
            Popup.Create<Dialog>(princessHowtoPopupTemplate).Show(level.Resume);
        }
    }

    protected override void StartStep()
    {
        if (level.TryLoad(() => LoadStageData(level.Stage)))
        {
            TacticsGameState start = stageData.solution[0];
            floorScale = MathF.Min(maxScale, boardSide / Pitch / Math.Max(stageData.size.X, stageData.size.Y));
            InitPlayer(start.players);
            InitBoard(stageData.CreateRules(), start);
            history = new BonusHistory<TacticsGameState>(level, this, start, stageData.solution);
        }
    }

    protected override void UpdateMarker(TacticsUnit unit, Cell pos)
    {
        base.UpdateMarker(unit, pos);
        if (unit.IsPrincess && EnablePutUnit(unit, pos) && GetFloor(pos) is { } floor)
        {
            floor.SetMarkerColor(markerPrincessColor[0], markerPrincessColor[1]);
            floor.ShowMarker(true);
        }
    }

    protected override void OnMoveShown(bool hasCalledBack)
    {
        if (history.IsSolveMode)
        {
            return;
        }

        if (hasCalledBack)
        {
            Common.SetFlag(Common.PLAYERPREF_BONUSGAME_TACTICS_PRINCESS_USED, true);
        }

        if (!State.IsLost)
        {
            history.CreateHistory(State); // after a loss, undo leads to the move before it
        }

        ShowOutcome();
    }

    protected override void CheckComplete()
    {
        if (State.IsWon)
        {
            level.CompleteStage();
        }
        else if (State.IsLost)
        {
            level.FailAndReloadLevel();
        }
    }

    private void LoadStageData(int stage)
    {
        BonusTacticsStageData row = new BonusTacticsStageMaster(World.Content).GetData(stage);
        stageData = ReadStage(row.id);
        stageData.solution = stageData.Replay(); // the hint shows what the rules make of the moves, with the friends in the order of the reserve
        SetBgStyle(row.bgId);
    }

    /// <summary>A damaged file of the stage editor keeps nobody from playing the game's own stage.</summary>
    private TacticsGameStageData ReadStage(int id)
    {
        try
        {
            return TacticsGameStageData.Read(World, id);
        }
        catch (FormatException) when (File.Exists(TacticsGameStageData.PublishedFile(World, id)))
        {
            return TacticsGameStageData.Read(World.Content, id);
        }
    }

    private void SetBgStyle(int id)
    {
        SceneObject scenery = World.Content.Load(bgSet.ElementAtOrDefault(id - 1) ?? throw new FormatException($"the tactics have no set {id}"));
        scenery.Parent = level.Object;
        BonusTacticsBgSet set = scenery.Get<BonusTacticsBgSet>()!;
        (floorSprites, enemyTemplates, World.Camera.Background) = (set.floorSprites, set.enemies, set.bgColor);
    }

    private void InitPlayer(List<TacticsPlayerData> players)
    {
        float step = MathF.Min(ReservePitch, ReserveWidth / (players.Count - 1));
        foreach ((int i, TacticsPlayerData player) in players.Index())
        {
            TacticsUnit unit = unitTemplates[(int)player.type - 1].Object.Clone(playerBoard).Get<TacticsUnit>()!;
            unit.Transform.LocalPosition = new Vector3(step * (i - ((players.Count - 1) / 2f)), 0, 0);
            (unit.attackPower, unit.Object.Active) = (player.attack, true);
            unit.Init(level);
            units.Add(unit);
        }
    }

    private IEnumerator CoShowStep(TacticsUnit unit, Cell pos)
    {
        (Vector3 from, Vector3 to) = (unit.Transform.Position, GridPosToWorldPos(pos));
        unit.Lift();
        yield return Tween.Over(CarryTime, done => unit.Transform.Position = Vector3.Lerp(from, to, done));
        yield return CoMove(unit, pos);
    }
}
