namespace Tamsel;

/// <summary>A board game: the knight walks by the points of the dice, each used once, in the order that the player picks. Only the floor he lands on
/// counts. The scene answers (<see cref="PuzzleShow"/>) with "Key1", "Key2" and so on, "Caught" and "Locked".</summary>
public sealed class Level38 : Level
{
    /// <summary>The path; the knight begins on the first floor.</summary>
    public List<Level38Floor> floors = [];

    public List<Button> diceButtons = [];

    /// <summary>It has the states "Pounce" and "Tantrum".</summary>
    public SceneObject enemyTemplate = null!;

    /// <summary>The points of the dice, in the order of their buttons.</summary>
    public List<int> dices = [];

    public SceneObject knight = null!;
    public int requiredKeyCount;
    public Unit door = null!;

    /// <summary>In star mode it has the star in place of its enemy.</summary>
    public Level38Floor? starFloor;

    public Star? star;

    private const float StepTime = 0.4f;
    private const float HopTime = 0.25f;

    private SimpleAnimationController knightAnim = null!;
    private int currentIndex;
    private int addValue;
    private SceneObject selectedDice = null!;
    private int numKey;

    protected override string? Mistake => dices.Sum() == floors.Count - 1 ? null : "the points of all dice must lead exactly to the last floor";

    private Level38Floor Floor => floors[currentIndex];

    public void OnPressDiceButton(int index)
    {
        selectedDice = diceButtons[index].Object;
        addValue = dices[index];
        StartRoutine(CoMove());
    }

    protected override void StartStep()
    {
        base.StartStep();
        if (IsStarMode)
        {
            starFloor?.IsEnemy = false;
        }

        foreach (Level38Floor floor in floors.Where(floor => floor.IsEnemy))
        {
            SceneObject enemy = floor.MyObject = enemyTemplate.Clone();
            (enemy.Transform.Position, enemy.Transform.LocalAngles, enemy.Active) = (floor.center.Position, floor.Facing, true);
            enemy.GetAllBelow<Unit>().ForEach(unit => unit.Init(this));
        }

        knightAnim = knight.GetBelow<SimpleAnimationController>()!;
    }

    private IEnumerator CoMove()
    {
        SetTurn(isPlayers: false);
        for (; addValue > 0; addValue--)
        {
            currentIndex++;
            Hop();
            yield return StepTime;
        }

        selectedDice.Active = false;
        knight.Transform.Position = Floor.center.Position;
        if (currentIndex == floors.Count - 1)
        {
            TryDoor();
        }
        else if (Floor.IsEnemy)
        {
            Floor.MyObject!.Get<ClipPlayer>()!.Play("Pounce");
            this.FailAfter("Caught");
        }
        else if (IsStarMode && Floor == starFloor && star is not null)
        {
            star.StartAction(0, null);
        }
        else
        {
            TakeKey();
            SetTurn(isPlayers: true);
        }
    }

    private void SetTurn(bool isPlayers)
    {
        SetInputState(isPlayers);
        diceButtons.ForEach(button => button.Interactable = isPlayers && button.Object.Active);
    }

    private void Hop()
    {
        (Vector3 from, Vector3 to) = (knight.Transform.Position, Floor.center.Position);
        StartRoutine(GameController.Instance.CoTimeAction(HopTime, share => knight.Transform.Position = Vector3.Lerp(from, to, MathF.Min(share, 1))));
        knight.Transform.LocalAngles = Floor.Facing;
        knightAnim.PlayAnimSimple("Move", isHandleInputState: false);
        SoundManager.Instance.PlaySE("Landing");
        GameController.Instance.VibrationPeek();
    }

    private void TakeKey()
    {
        if (Floor.IsKey)
        {
            numKey++;
            Floor.MyObject!.Active = false;
            SoundManager.Instance.PlaySE("Solved");
            this.Announce($"Key{numKey}");
        }
    }

    private void TryDoor()
    {
        if (numKey < requiredKeyCount)
        {
            this.FailAfter("Locked");
            return;
        }

        door.StartAction(0, null);
        foreach (Level38Floor floor in floors.Where(floor => floor.IsEnemy))
        {
            floor.MyObject!.Get<ClipPlayer>()!.Play("Tantrum");
        }
    }
}
