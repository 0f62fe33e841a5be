using Platform.Resources;

namespace Tamsel.StageEditor;

/// <summary>Where an author builds a tactics stage by hand: he sets holes, rocks and foes, and then the friends in the order of the solution.
/// It stays while the stage is tried in the game. All that it shows is made anew from <see cref="Size"/> and <see cref="unitList"/>.</summary>
public sealed partial class TacticsGameStageEditor : SceneSingleton<TacticsGameStageEditor>
{
    public const string SceneName = "TacticsGameStageEditor";

    public Cell Size = new(4, 4);
    public TacticsEditHeader header = null!;

    /// <summary>The palette.</summary>
    public List<TacticsEditUnitButton> unitButtons = [];

    /// <summary>The six friends, the foes with 1 to 6 hearts, the hole, the rock and the eraser.</summary>
    public List<Sprite> unitImages = [];

    /// <summary>The row of moves.</summary>
    public List<TacticsEditUnitButton> playerList = [];

    /// <summary>Holds the chips of the largest size. Those of <see cref="Size"/> are enlarged until they fill the same room.</summary>
    public Board board = null!;

    /// <summary>The ticks of the two switches.</summary>
    public SceneObject togglePlayer = null!;
    public SceneObject toggleEnemy = null!;

    /// <summary>Tells what was done, or why not.</summary>
    public Label textStatus = null!;
    public Color refusalColor;
    public SceneObject editor = null!;
    public SceneObject previewCloseButton = null!;

    private List<TacticsEditBoardChip> chips = [];
    private TacticsEditUnitInfo? selectedUnitInfo;
    private int currentIndex;
    private (string Text, Color Color) advice;

    /// <summary>All that was put on a tile, also outside <see cref="Size"/>.</summary>
    public List<TacticsEditUnitInfo> unitList { get; private set; } = [];

    public bool IsShowPlayer => togglePlayer.Active;

    public bool IsShowEnemy => toggleEnemy.Active;

    /// <summary>The friends in the order of the solution.</summary>
    private List<TacticsEditUnitInfo> Moves => [.. unitList.Where(unit => unit.IsPlayer).OrderBy(unit => unit.index)];

    public void OnPressUnitSelectButton(TacticsEditUnitButton button)
    {
        selectedUnitInfo = button.info;
        unitButtons.ForEach(each => each.Select(each == button));
        SoundManager.Instance.PlaySE("Select");
    }

    public void OnPressBoardChip(TacticsEditBoardChip chip)
    {
        if (selectedUnitInfo is not { type: not TacticsEditUnitInfo.Type.None } entry)
        {
            return;
        }

        bool isChanged = entry.type == TacticsEditUnitInfo.Type.Eraser ? RemoveUnit(chip.pos) : AddUnit(entry, chip.pos);
        SoundManager.Instance.PlaySE(isChanged ? "Landing" : "Denied");
        if (isChanged)
        {
            UpdateBoard();
            UpdatePlayerList();
            (textStatus.Text, textStatus.Color) = advice;
        }
    }

    public void OnPressPlayerListButton(TacticsEditUnitButton button) => GetChip(button.info.pos)?.ShowHighlight();

    public void OnPlayerToggleChanged() => Switch(togglePlayer);

    public void OnEnemyToggleChanged() => Switch(toggleEnemy);

    /// <summary>The game plays the file of the stage whose number was typed.</summary>
    public void OnPressPreviewButton() => Attempt(() =>
    {
        int id = CheckedStage();
        int stage = new BonusTacticsStageMaster(World.Content).list.FindIndex(row => row.id == id) + 1;
        if (stage == 0)
        {
            throw new FormatException($"The game cannot play stage {id}, since no row of {BonusTacticsStageMaster.TableName}.tsv has that id.");
        }

        TacticsGameStageData.Read(World, id); // the game would take its own stage in place of a damaged file, and say nothing
        new BonusStage(Common.BonusGame.Tactics, stage).Select();
        Open(BonusGameController.SceneName);
        return $"That was the file of stage {id}. Changes reach the game when they are published.";
    });

    public void OnPressPreviewCloseButton() => Open(SceneName);

    public void UpdateSize(Cell size)
    {
        Size = size;
        chips.ForEach(chip => chip.Object.Active = IsInRange(chip.pos));
        float scale = (float)TacticsGameStageData.MaxSide / Math.Max(size.X, size.Y);
        board.Transform.LocalScale = new Vector3(scale);
        board.Transform.LocalPosition = -scale * board.PlaceOf(new Vector2(size.X - 1, size.Y - 1) / 2);
        header.UpdateSizeXButton(size.X);
        header.UpdateSizeYButton(size.Y);
        UpdateDamage();
    }

    public TacticsEditBoardChip? GetChip(Cell pos) => chips.Find(chip => chip.pos == pos);

    /// <summary>Does something that may be refused, and shows the sentence that it returns or throws.</summary>
    internal void Attempt(Func<string> deed)
    {
        try
        {
            (textStatus.Text, textStatus.Color) = (deed(), advice.Color);
            SoundManager.Instance.PlaySE("Solved");
        }
        catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException)
        {
            string refusal = error is FormatException ? error.Message : $"The file is as it was: {error.Message}";
            (textStatus.Text, textStatus.Color) = ($"{char.ToUpperInvariant(refusal[0])}{refusal[1..].TrimEnd('.')}.", refusalColor);
            SoundManager.Instance.PlaySE("Denied");
        }
    }

    protected override void StartStep()
    {
        User.Instance.InitData(); // the game that is tried here needs a player
        advice = (textStatus.Text, textStatus.Color);
        chips = Object.GetAllBelow<TacticsEditBoardChip>();
        UpdateSize(Size);
        unitButtons.ForEach(button => button.UpdateView());
        UpdateBoard();
        UpdatePlayerList();
    }

    private bool IsInRange(Cell pos) => pos.X >= 0 && pos.X < Size.X && pos.Y >= 0 && pos.Y < Size.Y;

    private TacticsEditUnitInfo? GetPlayerUnit(Cell pos) => Moves.FindLast(unit => unit.pos == pos);

    private TacticsEditUnitInfo? GetNonePlayerUnit(Cell pos) => unitList.Find(unit => !unit.IsPlayer && unit.pos == pos);

    private bool IsLastPlayer(TacticsEditUnitInfo info) => !Moves.Exists(other => other.id == info.id && other.index > info.index);

    /// <summary>A friend may stand on a foe, who must have fallen by then. On his own tile he grows stronger, and only Charlotte takes another's.</summary>
    private bool AddUnit(TacticsEditUnitInfo info, Cell pos)
    {
        switch (info.IsPlayer ? GetPlayerUnit(pos) : GetNonePlayerUnit(pos))
        {
            case null:
                DoAddUnit(info, pos);
                return true;
            case { IsPlayer: true, IsPrincess: false } same when same.id == info.id:
                same.attack++;
                SetPlayerAttack(same.id);
                return true;
            case { IsPrincess: false } friend when info.IsPrincess:
                info.attack = friend.id;
                DoAddUnit(info, pos);
                return true;
            default:
                return false;
        }
    }

    private void DoAddUnit(TacticsEditUnitInfo info, Cell pos)
    {
        unitList.Add(info.Copy() with { pos = pos, index = currentIndex++ });
        if (info is { IsPlayer: true, IsPrincess: false })
        {
            SetPlayerAttack(info.id);
        }
    }

    /// <summary>A friend is equally strong in all his moves.</summary>
    private void SetPlayerAttack(int id)
    {
        List<TacticsEditUnitInfo> his = Moves.FindAll(unit => unit.id == id);
        int attack = his.Max(unit => unit.attack);
        his.ForEach(unit => unit.attack = attack);
    }

    private bool RemoveUnit(Cell pos) => ((IsShowPlayer ? GetPlayerUnit(pos) : null) ?? GetNonePlayerUnit(pos)) is { } unit && unitList.Remove(unit);

    /// <summary>A friend who moves twice is seen on his last tile only.</summary>
    private void UpdateBoard()
    {
        chips.ForEach(chip => chip.Show(GetPlayerUnit(chip.pos) is { } player && IsLastPlayer(player) ? player : null, GetNonePlayerUnit(chip.pos)));
        UpdateDamage();
    }

    /// <summary>All blows are added up, whether a foe is there to take them or not.</summary>
    private void UpdateDamage()
    {
        ILookup<Cell, int> blows = Moves.SelectMany(move => GetAttackPos(move.Friend, move.pos), (move, tile) => (tile, move.attack))
            .ToLookup(blow => blow.tile, blow => blow.attack);
        chips.ForEach(chip => chip.ShowDamage(blows[chip.pos].Sum()));
    }

    /// <summary>The game's pattern, with the holes and rocks in it, since the author may still put a foe there. A line ends before a rock.</summary>
    private IReadOnlyList<Cell> GetAttackPos(TacticsPlayerData.Type id, Cell pos) => new TacticsRules(Size, CreateBoard().obstacles
        .FindAll(obstacle => obstacle.type == TacticsObstacleData.Type.Rock && TacticsRules.PatternOf(id).isLineAttack)).GetAttackPos(id, pos);

    private void UpdatePlayerList()
    {
        foreach ((int i, TacticsEditUnitButton button) in playerList.Index())
        {
            button.Show(Moves.ElementAtOrDefault(i));
        }
    }

    private void Switch(SceneObject toggle)
    {
        toggle.Active = !toggle.Active;
        chips.ForEach(chip => chip.UpdateViewState());
        SoundManager.Instance.PlaySE("Switch");
    }

    private void Open(string scene)
    {
        SoundManager.Instance.StopBGM();
        GameManager.Instance.ReloadScene(scene);
        (editor.Active, previewCloseButton.Active) = (scene == SceneName, scene != SceneName);
    }
}
