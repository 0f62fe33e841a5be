using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>The lane defence. Enemies come down the columns, one row a turn; in each turn the player adds a cannon, or drags one under a
/// column or onto another. <see cref="DefenseGameRules"/> decides, and this shows it.
/// <para>A level begins with <c>use="DefenseGame"</c> and sets the seed, the growth of the waves and the star. The star's column should be one
/// that the wave after <see cref="StarTurn"/> leaves free. The level's own clips may answer "Merged", "Sunk" and "Danger" (an enemy has reached
/// the last row); "Won" and "Lost" are played before the banner. Its runs say <c>tap Add</c> and
/// <c>drag Cannon{line=-1} to Slot{line=2}</c>.</para></summary>
public class DefenseGameController : SceneComponent
{
    /// <summary>Columns and rows.</summary>
    public Cell boardSize = new(5, 5);

    /// <summary>The middle of the board.</summary>
    public SceneObject center = null!;
    public Vector2 gridSize = new(2.5f, 2.2f);

    /// <summary>The slot under each column, from the left.</summary>
    public List<DefenseGameGrid> playerGrids = [];
    public DefenseGameGrid playerReservePos = null!;
    public DefenseGamePlayer playerTemplate = null!;
    public DefenseGameEnemy enemyTemplate = null!;
    public Button addButton = null!;
    public Sound cannonSound = null!;
    public Sound createSound = null!;
    public Sound deadSound = null!;

    /// <summary>The enemies of the whole game, without the star.</summary>
    public int MaxEnemyNum = 20;

    /// <summary>Only places the star on the progress bar.</summary>
    public int MaxTurn = 18;

    /// <summary>The lives of the first wave together.</summary>
    public int addEnemyNum = 1;

    /// <summary>The highest life of one enemy in the first wave.</summary>
    public int maxEnemyLife = 3;

    /// <summary>Every so many turns the waves get one life more; never with 0.</summary>
    public int addEnemyInterval = 3;

    /// <summary>The same for the highest life.</summary>
    public int addEnemyLifeInterval = 3;
    public int seed = 328;

    /// <summary>Dissolves when the game is won.</summary>
    public NoiseDead? Kraken;
    public DefenseGameProgressBar? progressBar;

    /// <summary>The seconds that a shot flies.</summary>
    public float cannonSpeed = 0.4f;

    /// <summary>In star mode the star arrives at the end of this turn.</summary>
    public int StarTurn;
    public int StarLine;
    public int StarLife;
    public Star? starTemplate;

    private const int StarId = -1;

    /// <summary>All enemies so far. One that has left the board is hidden, and comes again as another.</summary>
    private readonly List<DefenseGameEnemy> cast = [];
    private bool isStarted;

    /// <summary>The number of the player's turn; 0 before the first.</summary>
    public int Turn { get; protected set; }

    /// <summary>Whether a turn is being resolved.</summary>
    public bool IsPlayingAction { get; protected set; }

    /// <summary>How many enemies have arrived, without the star.</summary>
    public int EnemyCount => StageData.enemies.Count(enemy => !enemy.hasStar && enemy.turn <= State.turn);

    public DefenseGameStageData StageData { get; protected set; } = null!;

    /// <summary>The position. While a turn is resolved it is ahead of the picture.</summary>
    public DefenseGameState State { get; protected set; } = null!;

    public List<DefenseGameEnemy> enemies { get; } = [];

    public List<DefenseGamePlayer> players { get; } = [];

    protected DefenseGameRules Rules => field ??= new DefenseGameRules(StageData);

    /// <summary>What the shots of this turn have done.</summary>
    protected List<DefenseGameHit> Hits { get; } = [];

    private static Level Level => GameController.Instance.level;

    public void OnPressPlayerAddButton()
    {
        if (Allows(DefenseGameMove.Add))
        {
            SoundManager.Instance.PlaySE(createSound);
            Act(DefenseGameMove.Add);
            EndPlayerTurn();
        }
    }

    /// <summary>The middle of a cell. Row -1 is behind the cannons' line, and the row above the top is where a wave waits.</summary>
    public virtual Vector3 PosToPoint(Cell pos)
    {
        Vector2 offsetPoint = center.Transform.Position.AsVector2() - (gridSize * new Vector2(boardSize.X - 1, boardSize.Y - 1) / 2);
        return new Vector3(offsetPoint + (gridSize * new Vector2(pos.X, pos.Y)), 0);
    }

    /// <summary>The cannon under a column or in a slot.</summary>
    public DefenseGamePlayer? GetPlayer(int line) => players.Find(cannon => cannon.line == line);

    /// <summary>Whether the player may make this move now.</summary>
    internal bool Allows(DefenseGameMove move) => Turn > 0 && !IsPlayingAction && !Level.disableInput && Rules.Allows(State, move);

    /// <summary>Plays the turn in which a cannon is dropped on a column, unless that is refused.</summary>
    internal bool TryDrop(DefenseGamePlayer cannon, DefenseGameGrid slot)
    {
        DefenseGameMove move = new(cannon.line, slot.line);
        if (!Allows(move))
        {
            return false;
        }

        Act(move);
        EndPlayerTurn();
        return true;
    }

    internal virtual DefenseGameGrid SlotOf(int line) => line < 0 ? playerReservePos : playerGrids[line];

    protected override void FrameStep()
    {
        if (!isStarted)
        {
            isStarted = true;
            StartGame();
        }
    }

    protected virtual void StartGame()
    {
        StageData = MakeWaves();
        progressBar?.Init(0, MaxEnemyNum);
        if (Level.IsStarMode)
        {
            progressBar?.ShowStarBalloon(StarTurn, MaxTurn);
        }

        LayOut(Rules.Start());
        StartPlayerTurn();
    }

    protected virtual void StartPlayerTurn()
    {
        Turn = State.turn;
        ShowControls(true);
        Level.SetInputState(true);
        progressBar?.SetVal(EnemyCount);
        CreateHistory();
        IsPlayingAction = false;
        if (enemies.Exists(enemy => enemy is { pos.Y: 0, hasStar: false }))
        {
            Level.Announce("Danger");
        }
    }

    /// <summary>Called at the start of each of the player's turns.</summary>
    protected virtual void CreateHistory()
    {
    }

    protected virtual void EndPlayerTurn()
    {
        IsPlayingAction = true;
        ShowControls(false);
        StartRoutine(CoDoAction());
    }

    /// <summary>Shows the buttons that can be pressed and lets slots and cannons blink, or ends that.</summary>
    protected virtual void ShowControls(bool on)
    {
        addButton.Object.Active = on && Rules.Allows(State, DefenseGameMove.Add);
        foreach (SpriteHighlight highlight in playerGrids.Select(slot => slot.highlight).Concat(players.Select(cannon => cannon.highlight)))
        {
            (on ? (Action)highlight.StartHighlight : highlight.StopHighlight)();
        }
    }

    protected virtual IEnumerator CoDoAction()
    {
        SetPlayersAtPositions(); // a second finger may have pressed Add while the first held a cannon
        Level.SetInputState(false);
        yield return null;
        if (DoPlayerAttack(cannonSpeed).Count > 0)
        {
            GameController.Instance.SoundAndVibration(cannonSound, Vibration.Mode.Nope);
        }

        yield return cannonSpeed;
        enemies.ForEach(enemy => enemy.UpdateLife());
        if (enemies.Exists(enemy => enemy.IsDead))
        {
            GameController.Instance.SoundAndVibration(deadSound, Vibration.Mode.Peek);
            Level.Announce("Sunk");
        }

        DefenseGameEnemy? star = enemies.Find(enemy => enemy.hasStar);
        if (Rules.IsStarFree(State))
        {
            ShowStar(star!);
            yield break;
        }

        if (star is { IsDead: false, pos.Y: 0 })
        {
            star.StartBlink();
        }

        MoveEnemies(1);
        yield return 1.1f;
        if (star is { pos.Y: < 0 })
        {
            SoundManager.Instance.PlaySE("Cancel");
            enemies.Remove(star);
            star.Object.Active = false;
        }

        if (Rules.IsLost(State))
        {
            Level.FailAfter("Lost");
        }
        else if (Rules.IsWon(State))
        {
            progressBar?.Object.Active = false;
            SoundManager.Instance.PlaySE("Monster1");
            Kraken?.Dead(0.5f, 0, true);
            yield return 0.5f;
            Kraken?.Object.Active = false;
            Level.CompleteAfter("Won");
        }
        else
        {
            StartPlayerTurn();
        }
    }

    /// <summary>Puts a position in the place of all that is on the board.</summary>
    protected void LayOut(DefenseGameState state)
    {
        enemies.ForEach(enemy => enemy.Object.Active = false);
        players.ForEach(cannon => cannon.Remove());
        enemies.Clear();
        players.Clear();
        State = state;
        state.enemies.ForEach(enemy => CreateEnemy(enemy, isPutOutside: false));
        state.players.FindAll(cannon => cannon.attack > 0).ForEach(cannon => CreatePlayer(cannon));
    }

    /// <summary>Makes a move that is allowed, and shows it.</summary>
    protected void Act(DefenseGameMove move)
    {
        State = DefenseGameRules.Act(State, move);
        if (!move.IsDrag)
        {
            AddPlayer();
            return;
        }

        DefenseGamePlayer mover = GetPlayer(move.From)!;
        if (GetPlayer(move.To) is { } standing)
        {
            standing.Merge(mover);
            players.Remove(mover);
            mover.Remove();
            Level.Announce("Merged");
        }
        else
        {
            mover.MoveTo(move.To);
        }
    }

    /// <summary>Fires all cannons that have something to aim at, and tells which these are.</summary>
    protected List<DefenseGamePlayer> DoPlayerAttack(float time)
    {
        Hits.Clear();
        DefenseGameRules.Fire(State, Hits);
        List<DefenseGamePlayer> fired = [];
        foreach (DefenseGameHit hit in Hits)
        {
            DefenseGameEnemy enemy = EnemyOf(hit);
            enemy.Damage(hit.Damage);
            if (CannonOf(hit) is var cannon && !fired.Contains(cannon))
            {
                cannon.Shoot(enemy, time);
                fired.Add(cannon);
            }
        }

        return fired;
    }

    protected void SetPlayersAtPositions() => players.ForEach(cannon => cannon.PutOnSlot());

    protected DefenseGamePlayer CannonOf(DefenseGameHit hit) => players.Find(cannon => cannon.id == hit.Cannon)!;

    protected DefenseGameEnemy EnemyOf(DefenseGameHit hit) => enemies.Find(enemy => enemy.id == hit.Enemy)!;

    /// <summary>The sunk leave the game, the next wave comes, and all step down.</summary>
    protected void MoveEnemies(float time)
    {
        Rules.Advance(State);
        enemies.RemoveAll(enemy => enemy is { IsDead: true, hasStar: false });
        AddEnemy();
        enemies.ForEach(enemy => enemy.Move(time));
        SoundManager.Instance.PlaySE("Water");
    }

    /// <summary>Makes an enemy that waits unseen until it is needed.</summary>
    protected DefenseGameEnemy AddToCast(DefenseGameEnemyData.Type type)
    {
        cast.Add(TemplateOf(type).Object.Clone().Get<DefenseGameEnemy>()!);
        cast[^1].type = type;
        return cast[^1];
    }

    protected virtual DefenseGameEnemy TemplateOf(DefenseGameEnemyData.Type type) => enemyTemplate;

    protected virtual DefenseGamePlayer TemplateOf(DefenseGamePlayerData.Type type) => playerTemplate;

    /// <summary>The next wave waits above the top row.</summary>
    private void AddEnemy() => Rules.Arrive(State).ForEach(enemy => CreateEnemy(enemy, isPutOutside: true));

    /// <summary>Shows the cannon that this turn has brought, if there is one.</summary>
    private void AddPlayer()
    {
        if (State.players.Find(cannon => cannon.id == State.turn) is { } added)
        {
            CreatePlayer(added).PlayAnimIfAny("Appear");
        }
    }

    private DefenseGamePlayer CreatePlayer(DefenseGamePlayerData data)
    {
        DefenseGamePlayer cannon = GameController.Instance.ShowParticle(TemplateOf(data.type).Object, default).Get<DefenseGamePlayer>()!;
        cannon.InitDefenseGame(this, data);
        players.Add(cannon);
        return cannon;
    }

    private void CreateEnemy(DefenseGameEnemyData data, bool isPutOutside)
    {
        DefenseGameEnemy enemy = cast.Find(spare => !spare.Object.Active && spare.type == data.type) ?? AddToCast(data.type);
        enemy.Init(new Cell(data.line, Rules.RowOf(data) + (isPutOutside ? 1 : 0)), data, this);
        enemies.Add(enemy);
    }

    private void ShowStar(DefenseGameEnemy carrier)
    {
        carrier.Object.Active = false;
        Star star = GameController.Instance.ShowParticle(starTemplate!.Object, carrier.Transform.Position).Get<Star>()!;
        star.Init(Level);
        star.Transform.LocalScale = new Vector3(2);
        star.SetOrder(10);
        star.StartAction(0, null);
    }

    /// <summary>Draws all waves from the seed. They do not depend on the play.</summary>
    private DefenseGameStageData MakeWaves()
    {
        DefenseGameStageData stage = new() { size = boardSize };
        RandomEx randomEx = new(seed);
        int Growth(int interval) => interval == 0 ? 0 : (stage.turn - 1) / Math.Abs(interval);
        while (stage.enemies.Count < MaxEnemyNum && (addEnemyNum > 0 || addEnemyInterval != 0))
        {
            stage.turn++;
            int budget = addEnemyNum + Growth(addEnemyInterval);
            List<int> columns = [.. Enumerable.Range(0, boardSize.X)];
            randomEx.Shuffle(columns);
            foreach (int column in columns.TakeWhile(_ => budget > 0 && stage.enemies.Count < MaxEnemyNum))
            {
                int life = Math.Min(randomEx.Range(1, maxEnemyLife + Growth(addEnemyLifeInterval) + 1), budget);
                stage.enemies.Add(new DefenseGameEnemyData { life = life, line = column, turn = stage.turn, id = stage.enemies.Count + 1 });
                budget -= life;
            }
        }

        if (Level.IsStarMode && StarTurn > 0)
        {
            stage.enemies.Insert(
                stage.enemies.Count(enemy => enemy.turn <= StarTurn),
                new DefenseGameEnemyData { life = StarLife, line = StarLine, turn = StarTurn + 1, id = StarId, hasStar = true });
        }

        return stage;
    }
}
