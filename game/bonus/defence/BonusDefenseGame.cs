/*
 * Runs one stage of the lane defence, from reading its stage file to the win or the loss.
 * StartGame loads the stage, builds the board, lays out the start state and only then creates the
 * history. A turn changes State through Act, is then played out by CoResolve, and CoDoAction ends
 * it with a loss, a win or the next turn. A step of the hint takes the same way through
 * CoNextState, with its own times, and ends by laying out the state that it was given.
 */
using Platform.Sounds;
using EnemyType = Tamsel.DefenseGameEnemyData.Type;

namespace Tamsel;

/// <summary>The lane defence of the Puzzle Fair. Its board and waves come from a stage file, which may bring lasers and enemies that change
/// the cannon that hits them. The next cannon can be picked up while a turn is still resolved.</summary>
public sealed class BonusDefenseGame : DefenseGameController, IBonusGame<DefenseGameState>
{
    /// <summary>How far the two slots stand from the middle when a stage has both.</summary>
    private const float LaserSpanwerX = 2;

    /// <summary>The scene is laid out for so many rows; a higher board is drawn smaller.</summary>
    private const int FullSizeRows = 4;

    /// <summary>The seconds of each third of a step in the hint: the move, the shots, the enemies.</summary>
    private const float HintTime = 0.2f;

    public BonusGameLevel level = null!;
    public SceneObject boardChipTemplate = null!;
    public SceneObject board = null!;
    public DefenseGameGrid gridTemplate = null!;
    public SceneObject playerBoard = null!;
    public DefenseGameLaserSpawner laserSpawner = null!;
    public DefenseGameLaserPlayer laserTemplate = null!;
    public DefenseGamePowerup powerUpTemplate = null!;
    public DefenseGamePowerup powerDownTemplate = null!;
    public BonusDefenseGameEnemy guardEnemyTemplate = null!;
    public DefenseGameTurnGauge turnGauge = null!;
    public DefenseGameFinalLine finalLine = null!;
    public Sound LaserSound = null!;
    public Sound chargeSound = null!;
    public Sound PowerupSound = null!;
    /// <summary>
    /// The seconds of the enemies' step in a turn of the player; the hint passes HintTime instead.
    /// </summary>
    public float enemyMoveTime = 0.5f;
    public SceneObject repelEffectTemplate = null!;
    public SceneObject powerUpEffectTemplate = null!;
    public SceneObject powerDownEffectTemplate = null!;

    /// <summary>The colour of the water for each of the backgrounds.</summary>
    public List<Color> seaColors = [];
    /// <summary>
    /// Runs parallel to seaColors: one index picks both the background and its water, so both lists
    /// need an entry for it.
    /// </summary>
    public List<SceneObject> bgs = [];
    public SpriteRenderer ocean = null!;
    public DefenseGameGuide guide = null!;

    /// <summary>
    /// Null until StartGame has read the stage, and it stays null if that fails; CreateHistory
    /// relies on it.
    /// </summary>
    private BonusHistory<DefenseGameState>? history;

    bool IBonusGame<DefenseGameState>.IsBusy => IsPlayingAction;

    private bool IsComplete => Rules.IsWon(State);

    public void OnPressLaserAddButton()
    {
        if (Allows(DefenseGameMove.Charge))
        {
            StartRoutine(CoCharge());
        }
    }

    /// <summary>
    /// Cells outside the board have a point too: a laser aims at row boardSize.Y, one above the top
    /// row.
    /// </summary>
    public override Vector3 PosToPoint(Cell pos) => board.Transform.ToWorld(PlaceOnBoard(pos));

    public void SetBoardFromState(DefenseGameState state)
    {
        LayOut(state);
        // Turn has to be set before ShowTurn, which reads it for the gauge and the final line.
        Turn = state.turn;
        ShowTurn();
        ShowControls(true);
    }

    void IBonusGame<DefenseGameState>.ShowNextState(DefenseGameState state) => StartRoutine(CoNextState(state));

    void IBonusGame<DefenseGameState>.OnStopSolveMode()
    {
        // CoNextState never calls Complete, so a stage that the hint has played to its end is
        // completed here, when the solve mode stops.
        if (IsComplete)
        {
            Complete();
        }
    }

    internal override DefenseGameGrid SlotOf(int line) => line == DefenseGamePlayerData.LaserSlot ? laserSpawner : base.SlotOf(line);

    protected override void StartGame()
    {
        // If the stage cannot be read, nothing below is set up.
        if (InitStage())
        {
            // The last enemies still need turns to cross the board, so its rows are added: 6 turns
            // on 4 rows give a maximum of 10. This and the final line's Init come before
            // SetBoardFromState, which already uses both.
            turnGauge.Init(0, boardSize.Y + StageData.turn);
            finalLine.Init(this);
            SetBoardFromState(Rules.Start());
            history = new BonusHistory<DefenseGameState>(level, this, State, StageData.solution);
        }
    }

    protected override void StartPlayerTurn()
    {
        base.StartPlayerTurn();
        ShowTurn();
    }

    protected override void CreateHistory() => history!.CreateHistory(State);

    protected override void ShowControls(bool on)
    {
        base.ShowControls(on);
        // Asks the rules about the present State, so that must be up to date before the controls
        // are shown.
        laserSpawner.ShowButton(on && Rules.Allows(State, DefenseGameMove.Charge));
        // Show only sets a move when the lesson fits the position and never clears an old one, so
        // the hand is always hidden first.
        guide.Hide();
        if (on)
        {
            guide.Show(Rules);
        }
    }

    protected override IEnumerator CoDoAction()
    {
        yield return CoResolve(cannonSpeed, enemyMoveTime);
        // The loss is tested before the win, and both only after the enemies have taken their
        // step.
        if (Rules.IsLost(State))
        {
            // A cannon may be in the player's hand by now; this puts the cannons back in their
            // places before the stage ends.
            SetPlayersAtPositions();
            level.Announce("Lost");
            level.FailAndReloadLevel();
        }
        else if (IsComplete)
        {
            Complete();
        }
        else
        {
            StartPlayerTurn();
        }
    }

    protected override DefenseGameEnemy TemplateOf(EnemyType type) => type switch
    {
        EnemyType.PowerDown => powerDownTemplate,
        EnemyType.Powerup => powerUpTemplate,
        EnemyType.Repel => guardEnemyTemplate,
        _ => enemyTemplate,
    };

    protected override DefenseGamePlayer TemplateOf(DefenseGamePlayerData.Type type) =>
        type == DefenseGamePlayerData.Type.Laser ? laserTemplate : playerTemplate;

    /// <summary>Returns whether the stage could be read.</summary>
    private bool InitStage() => level.TryLoad(() => LoadAndStartGameByLevel(level.Stage));

    private void LoadAndStartGameByLevel(int lv)
    {
        // The order matters: boardSize comes from StageData, and CreateBoard needs both.
        LoadStageDataByLevel(lv);
        boardSize = StageData.size;
        CreateBoard();

        // The largest crowd of the solution is made now, so that no wave has to be made in play.
        StageData.solution.MaxBy(state => state.enemies.Count)!.enemies.ForEach(enemy => AddToCast(enemy.type));
    }

    private void LoadStageDataByLevel(int lv)
    {
        BonusDefenseLevelMaster levelMaster = new(World.Content);
        // Stages count from 1. The row's id, not lv, names the stage file, so the table can put
        // the files in another order.
        DefenseGameLevelData row = levelMaster.GetData(lv);
        StageData = row.ReadStage(World.Content);
        // Backgrounds count from 1 in the table and from 0 in the list: with three of them, 1 to 3
        // become 0 to 2, and 0 or 4 throws.
        SetBg(row.bgId >= 1 && row.bgId <= bgs.Count ? row.bgId - 1 : throw new FormatException($"the lane defence has no background {row.bgId}"));
    }

    private void SetBg(int index)
    {
        ocean.Color = seaColors[index];
        bgs.ForEach(bg => bg.Active = bg == bgs[index]);
    }

    /// <summary>
    /// Centres the board on its origin: with 5 columns, column 0 lies 2 cells to the left and
    /// column 4 lies 2 to the right; with 4 rows, row 0 lies 1.5 cells below.
    /// </summary>
    private Vector3 PlaceOnBoard(Cell pos) => new(gridSize * new Vector2(pos.X - ((boardSize.X - 1) / 2f), pos.Y - ((boardSize.Y - 1) / 2f)), 0);

    /// <summary>
    /// To be run once for a scene: it appends to playerGrids and shifts the slots and the player's
    /// board from wherever they stand.
    /// </summary>
    private void CreateBoard()
    {
        for (int x = 0; x < boardSize.X; x++)
        {
            for (int y = 0; y < boardSize.Y; y++)
            {
                GameController.Instance.ShowParticle(boardChipTemplate, PosToPoint(new Cell(x, y)));
            }

            // Each column gets its slot straight below it, at the height of the player's board.
            Vector3 place = playerBoard.Transform.Position with { X = PosToPoint(new Cell(x, 0)).X };
            playerGrids.Add(GameController.Instance.ShowParticle(gridTemplate.Object, place).Get<DefenseGameGrid>()!);
            playerGrids[x].pos = new Cell(x, 0);
        }

        (playerReservePos.Object.Active, laserSpawner.Object.Active) = (StageData.isNormal, StageData.isLaser);
        // With both slots the laser goes 2 to the left and the reserve 2 to the right; a single
        // slot stays in the middle.
        Vector3 apart = new(StageData.isNormal && StageData.isLaser ? LaserSpanwerX : 0, 0, 0);
        // Must come before the reserve is moved, or the laser would end up in the middle instead
        // of left of it.
        laserSpawner.Transform.Position = playerReservePos.Transform.Position - apart;
        playerReservePos.Transform.Position += apart;

        // With 6 rows there are 2 more than fit: the player's board goes down by one cell and
        // everything is scaled by 6 / 8 = 0.75. With 4 rows nothing changes.
        int moreRows = boardSize.Y - FullSizeRows;
        playerBoard.Transform.Position -= new Vector3(0, moreRows * gridSize.Y / 2, 0);
        float boardScale = (float)boardSize.Y / (boardSize.Y + moreRows);
        Transform.LocalScale = new Vector3(boardScale);
    }

    /// <summary>Sets the gauges, and the line behind the last wave.</summary>
    private void ShowTurn()
    {
        turnGauge.SetVal(Turn);
        laserSpawner.SetVal(State.laserSpawnStep, isAnim: false);
        if (Turn < StageData.turn)
        {
            finalLine.Hide();
        }
        else
        {
            // The row of the last wave. With 6 turns on 4 rows it is row 3, the top, at turn 6 and
            // row 0 at turn 9.
            finalLine.Show(StageData.turn + boardSize.Y - 1 - Turn);
        }
    }

    private void Complete()
    {
        SetPlayersAtPositions();
        ShowControls(false);
        turnGauge.Object.Active = false;
        level.Announce("Won");
        level.CompleteStage();
    }

    private IEnumerator CoCharge()
    {
        IsPlayingAction = true;
        SoundManager.Instance.PlaySE(chargeSound);
        // The gauge rises to the coming charge before the move is played, so State still has the
        // old count here.
        laserSpawner.SetVal(State.laserSpawnStep + 1, isAnim: true);
        yield return DefenseGameLaserSpawner.ChargeTime;
        Act(DefenseGameMove.Charge);
        // Act has changed State by now. A count of 0 means that this charge was the last one
        // needed and the laser has been made, so the full gauge is emptied.
        if (State.laserSpawnStep == 0)
        {
            laserSpawner.SetVal(0, isAnim: false);
            SoundManager.Instance.PlaySE(createSound);
        }

        EndPlayerTurn();
    }

    /// <summary>A step of the hint is the turn itself, only quicker.</summary>
    private IEnumerator CoNextState(DefenseGameState state)
    {
        IsPlayingAction = true;
        ShowControls(false);
        // The move is found by comparing the two states, so this has to happen before Act changes
        // State.
        DefenseGameMove move = Rules.MoveBetween(State, state);
        if (move.IsDrag)
        {
            // A drag needs a cannon in the slot that it starts from.
            DefenseGamePlayer cannon = GetPlayer(move.From)!;
            (Vector3 from, Vector3 to) = (cannon.Transform.Position, SlotOf(move.To).Transform.Position);
            cannon.Lift();
            yield return GameController.Instance.CoTimeAction(HintTime, t => cannon.Transform.Position = Vector3.Lerp(from, to, MathF.Min(t, 1)));
        }

        Act(move);
        laserSpawner.SetVal(State.laserSpawnStep, isAnim: false);
        yield return CoResolve(HintTime, HintTime);
        // Takes over the given state whole, with its turn, and shows the controls again for it.
        SetBoardFromState(state);
        IsPlayingAction = false;
    }

    /// <summary>The shots, what they do to enemies and cannons, and the enemies' step.</summary>
    private IEnumerator CoResolve(float shotTime, float moveTime)
    {
        // However many cannons shoot, each type is heard once.
        foreach (DefenseGamePlayer cannon in DoPlayerAttack(shotTime).DistinctBy(cannon => cannon.type))
        {
            SoundManager.Instance.PlaySE(cannon.type == DefenseGamePlayerData.Type.Laser ? LaserSound : cannonSound);
        }

        // Lives and cargo change only when the shots have had time to arrive.
        yield return shotTime;
        foreach (DefenseGameEnemy enemy in enemies)
        {
            enemy.UpdateLife();
            // Each enemy's life is updated, but only a hit that changes its cannon goes on from
            // here.
            if (Hits.Find(hit => hit.Enemy == enemy.id) is not { Gain: not 0 } hit)
            {
                continue;
            }

            DefenseGamePlayer cannon = CannonOf(hit);
            if (enemy.type == EnemyType.Repel)
            {
                // This is waited for, so rebounds play one after another, and the enemies behind
                // this one in the list are updated later.
                yield return CoRepel(enemy, cannon, -hit.Gain, shotTime);
            }
            else if (enemy.type == EnemyType.PowerDown)
            {
                // A loss is a negative Gain, while PowerDown takes a positive amount: a Gain of -2
                // becomes 2.
                cannon.PowerDown(-hit.Gain);
                GameController.Instance.ShowParticle(powerDownEffectTemplate, cannon.Transform.Position);
            }
            else
            {
                cannon.PowerUp(hit.Gain);
                GameController.Instance.ShowParticle(powerUpEffectTemplate, cannon.Transform.Position);
                SoundManager.Instance.PlaySE(PowerupSound);
            }
        }

        if (enemies.Exists(enemy => enemy.IsDead))
        {
            SoundManager.Instance.PlaySE(deadSound);
            level.Announce("Sunk");
        }

        // The turn test matches the one by which ShowTurn shows the line.
        bool hasFinalLine = Turn >= StageData.turn && enemies.Count > 0;
        // The pause is made only if at least one cannon has no attack left. FindAll gives a list
        // of its own, so players can be changed below.
        if (players.FindAll(cannon => cannon.attack <= 0) is [_, ..] spent)
        {
            yield return 0.2f;
            spent.ForEach(cannon => cannon.Dead());
            players.RemoveAll(spent.Contains);
            level.Announce("Spent");
        }

        MoveEnemies(moveTime);
        if (hasFinalLine)
        {
            finalLine.Move(moveTime);
        }

        // The callers judge or lay out the board only after the enemies have arrived.
        yield return moveTime;
    }

    private IEnumerator CoRepel(DefenseGameEnemy mirror, DefenseGamePlayer cannon, int damage, float time)
    {
        SoundManager.Instance.PlaySE("SmallBomb");
        GameController.Instance.ShowParticle(repelEffectTemplate, mirror.Transform.Position);
        yield return cannon.CoRebound(mirror.Transform.Position, time);
        // The loss shows once the rebound is over; damage is already positive here.
        cannon.PowerDown(damage);
        cannon.PlayAnim("Struck");
    }
}
