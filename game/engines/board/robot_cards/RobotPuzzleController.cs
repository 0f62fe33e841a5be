namespace Tamsel;

/// <summary>
/// The player drags command cards into order and presses Play; the hero carries them out from left to right. He wins by fetching the key and
/// walking into <see cref="GoalPos"/>. Every other run ends with the board as it was, and the cards keep their order.
/// <para>Begin with the template RobotBoard. Put the hero (RobotWalker), the holes, the enemies and the key directly below it, and the cards
/// (RobotCard) into its part Cards, 2.2 apart. The door needs a parent of its own. The level needs the sound "Turn".</para>
/// <para>It announces "Locked" at the shut door, "Burnt", "Fell", "Caught", "Short" when the cards run out, and "Solved"
/// (see <see cref="PuzzleShow"/>).</para>
/// </summary>
public sealed class RobotPuzzleController : GameBoard
{
    /// <summary>Shows where the dragged card would go. It has the same parent as the cards.</summary>
    public SceneObject insertBar = null!;
    public CloseButton playButton = null!;

    /// <summary>The pressed look of Play.</summary>
    public SceneObject playButtonOn = null!;
    public CloseButton stopButton = null!;
    public RobotPuzzleGil player = null!;
    public SceneObject fireTemplate = null!;

    /// <summary>The cell of the door, which may lie outside the board.</summary>
    public Cell GoalPos;

    /// <summary>It stays where the scene has put it.</summary>
    public RobotPuzzleObject key = null!;
    public SimpleAnimationController doorAnim = null!;
    public FadeCanvas fade = null!;

    private const float StepTime = 0.5f;
    private const float HalfSlot = 1.1f;

    private readonly Dictionary<int, Vector3> commandPositions = [];
    private List<RobotPuzzleObject> obstacles = [];
    private List<RobotPuzzleObject> enemies = [];
    private bool isRunOver;

    /// <summary>The cards from left to right.</summary>
    public List<RobotPuzzleCommand> commands { get; private set; } = [];

    /// <summary>Called at the door in place of the usual win.</summary>
    public Action? CompleteAction { get; set; }

    public void OnPressPlayButton()
    {
        ShowButtons(isRunning: true);
        stopButton.IsInactive = false;
        SoundManager.Instance.PlaySE("Select");
        StartRoutine(CoPlay());
    }

    public void OnPressStopButton()
    {
        StopAllRoutines();
        Restart();
    }

    public void Restart() => StartRoutine(CoRestart());

    /// <summary>The slot before which the card would go; after the last one it is the number of cards.</summary>
    public int CheckInsertOrder(RobotPuzzleCommand command)
    {
        Vector3 place = command.Transform.LocalPosition;
        int nearest = 0;
        for (int slot = 1; slot < commands.Count; slot++)
        {
            nearest = Vector3.Distance(place, commandPositions[slot]) < Vector3.Distance(place, commandPositions[nearest]) ? slot : nearest;
        }

        return place.X >= commandPositions[nearest].X ? nearest + 1 : nearest;
    }

    public void OnUpdateDrag(RobotPuzzleCommand command)
    {
        int slot = CheckInsertOrder(command);
        insertBar.Active = slot != command.Order && slot != command.Order + 1;
        insertBar.Transform.LocalPosition = slot < commands.Count
            ? commandPositions[slot] - (Vector3.UnitX * HalfSlot)
            : commandPositions[slot - 1] + (Vector3.UnitX * HalfSlot);
    }

    public bool OnEndDrag(RobotPuzzleCommand command)
    {
        insertBar.Active = false;
        InsertCommand(command, level.IsPausing ? command.Order : CheckInsertOrder(command));
        SoundManager.Instance.PlaySE("Switch2");
        return true;
    }

    public void InsertCommand(RobotPuzzleCommand command, int order)
    {
        commands.Remove(command);
        commands.Insert(command.Order < order ? order - 1 : order, command);
        for (int slot = 0; slot < commands.Count; slot++)
        {
            (commands[slot].Order, commands[slot].Transform.LocalPosition) = (slot, commandPositions[slot]);
        }
    }

    public bool CanMove(Cell pos) => IsInBoard(pos) && !obstacles.Exists(hole => hole.Pos == pos);

    protected override void StartStep()
    {
        (playButton.OnPressed, stopButton.OnPressed) = (OnPressPlayButton, OnPressStopButton);
        commands = [.. Object.GetAllBelow<RobotPuzzleCommand>().OrderBy(card => card.Order)];
        for (int slot = 0; slot < commands.Count; slot++)
        {
            commandPositions[slot] = commands[slot].Transform.LocalPosition;
            commands[slot].Init(this);
        }

        insertBar.Active = false;
        obstacles = Place(RobotPuzzleObject.Type.Obstacle);
        enemies = Place(RobotPuzzleObject.Type.Enemy);
        player.Init(this);
    }

    private List<RobotPuzzleObject> Place(RobotPuzzleObject.Type type)
    {
        List<RobotPuzzleObject> things = Object.GetAllBelow<RobotPuzzleObject>().FindAll(thing => thing.type == type);
        things.ForEach(thing => thing.Transform.LocalPosition = GridToPoint(thing.Pos));
        return things;
    }

    private RobotPuzzleObject? EnemyOn(Cell pos) => enemies.Find(enemy => enemy.Pos == pos && !enemy.IsDead);

    private void ShowButtons(bool isRunning) => (playButton.Object.Active, playButtonOn.Active, stopButton.Object.Active) = (!isRunning, isRunning, isRunning);

    private IEnumerator CoPlay()
    {
        commands.ForEach(card => card.IsInactive = true);
        isRunOver = false;
        foreach (RobotPuzzleCommand card in commands)
        {
            card.ShowHighlight(true);
            level.PlaySEInList("Turn");
            if (card.type == RobotPuzzleCommand.Type.Fire)
            {
                yield return player.CoFire(EnemyOn(player.NextPos()));
            }
            else if (card.Steps == 0)
            {
                player.Turn(card.type == RobotPuzzleCommand.Type.Right ? Common.Dir.Right : Common.Dir.Left);
                yield return StepTime;
            }

            for (int step = 0; step < card.Steps; step++)
            {
                yield return CoStep();
                if (isRunOver)
                {
                    yield break;
                }
            }

            card.ShowHighlight(false);
            yield return StepTime;
        }

        level.Announce("Short");
        Restart();
    }

    private IEnumerator CoStep()
    {
        Cell next = player.NextPos();
        if (next == GoalPos && !key.IsDead)
        {
            next = player.Pos;
            level.Announce("Locked");
        }

        yield return player.CoMove(next, StepTime);
        if (next == GoalPos)
        {
            yield return CoWin();
        }
        else if (!CanMove(next))
        {
            level.Announce("Fell");
            yield return CoLose(player.CoFall());
        }
        else if (!key.IsDead && key.Pos == next)
        {
            SoundManager.Instance.PlaySE("Solved");
            key.Dead();
            key.Object.Active = false;
            doorAnim.PlayAnim("Open", null);
            SoundManager.Instance.PlaySE("CloseDoor");
            yield return 1f;
        }
        else if (EnemyOn(next) is { } enemy)
        {
            level.Announce("Caught");
            yield return CoLose(CoAttack(enemy));
        }
    }

    private IEnumerator CoAttack(RobotPuzzleObject enemy)
    {
        level.PlaySEInList("Crow");
        enemy.Attack();
        player.Dead(1);
        yield return 0.1f;
        level.PlaySEInList("Attack");
        yield return 1f;
    }

    private IEnumerator CoLose(IEnumerator mishap)
    {
        isRunOver = true;
        yield return mishap;
        Restart();
    }

    private IEnumerator CoWin()
    {
        // Stop cannot take back a win.
        isRunOver = stopButton.IsInactive = true;
        if (CompleteAction is not null)
        {
            CompleteAction();
            yield break;
        }

        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        yield return 0.5f;
        level.CompleteAfter("Solved");
    }

    private IEnumerator CoRestart()
    {
        stopButton.IsInactive = true;
        yield return fade.CoFadeOut(0.25f);
        SoundManager.Instance.PlaySE("Popup");
        commands.ForEach(card => card.ShowHighlight(false));
        player.Reset();
        enemies.ForEach(enemy => enemy.Reset());
        key.Reset();

        // Shown again, the door begins with its first state, which is shut.
        SceneObject gate = doorAnim.Object.Parent!;
        gate.Active = false;
        yield return null;
        gate.Active = true;

        ShowButtons(isRunning: false);
        playButton.IsInactive = true;
        yield return fade.CoFadeIn(0.5f);
        commands.ForEach(card => card.IsInactive = false);
        playButton.IsInactive = false;
    }
}
