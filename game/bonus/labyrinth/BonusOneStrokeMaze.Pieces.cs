/*
 * Builds a stage by cloning templates, then puts positions of the game onto those same pieces.
 * Init walks the floor cells of the rules, making a slab for each and whatever walker or items
 * belong there, and so fills the three lists. CreateBoardFromHistory, UpdateItems and Highlight go
 * through these lists, so Init has to run first. What is dead, open or deadly comes from the rules
 * and the state; the pieces only show it.
 */
using Corvane;
using static Corvane.OneStrokeMazeCommon;
using Type = Corvane.OneStrokeMazeCommon.Type;

namespace Tamsel;

/// <content>How a stage is laid out, and a position put on it.</content>
public sealed partial class BonusOneStrokeMaze
{
    /// <summary>The parent of all pieces.</summary>
    public SceneObject board = null!;

    public OneStrokeMazeCell cellTemplate = null!;

    /// <summary>By the walker's id.</summary>
    public List<OneStrokeMazePlayer> playerTemplates = [];

    /// <summary>With one, two and three hearts.</summary>
    public List<OneStrokeMazeEnemy> enemyTemplates = [];
    public OneStrokeMazeItem gemTemplate = null!;
    public OneStrokeMazeItem swordTemplate = null!;
    public OneStrokeMazeItem goalTemplate = null!;
    public OneStrokeMazeItem switchTemplate = null!;
    public OneStrokeMazeItem trapTemplate = null!;
    public OneStrokeMazeItem onewayTemplate = null!;
    public OneStrokeMazeItem doorLockedTemplate = null!;
    public OneStrokeMazeItem keyTemplate = null!;
    public OneStrokeMazeItem treasureTemplate = null!;
    public OneStrokeMazeItem warpTemplate = null!;

    private readonly List<OneStrokeMazeCell> cells = [];
    private readonly List<OneStrokeMazePlayer> players = [];
    private readonly List<OneStrokeMazeItem> items = [];

    private OneStrokeMazeCell GetCell(Cell pos) => cells.Find(cell => cell.Pos == pos)!;

    /// <summary>
    /// The first match in the list wins, which matters where two items share a cell; null if there
    /// is none.
    /// </summary>
    private OneStrokeMazeItem GetItem(Cell pos) => items.Find(item => item.Pos == pos)!;

    private void Init()
    {
        gridSize = rules.Size;
        CreateStep(); // tells play-throughs where the cells are now
        // Six columns shrink the board to 0.86 and seven to 0.72; any other width keeps full size.
        Transform.LocalScale = new Vector3(gridSize.X switch { 6 => 0.86f, 7 => 0.72f, _ => 1 });
        foreach (Cell pos in CellSet.All(rules.Floor))
        {
            OneStrokeMazeCell cell = Place(cellTemplate, pos);
            cell.Init(pos, rules.Fixed.Has(pos) ? FloorType.Fixed : FloorType.Normal);
            GameController.Instance.SortSprites(cell.Object, -5 * pos.Y);
            cells.Add(cell);

            CellData data = rules[pos];
            if (data.type == Type.Player)
            {
                InitPlayer(data.typeId, pos);
            }

            InitItem(data.type, data.typeId, pos);
            // A guard's gem and a chest's sword join the list after their holder, so that GetItem
            // finds the holder first.
            if (data.type is Type.Enemy or Type.Treasure)
            {
                InitItem(data.type == Type.Enemy ? Type.Gem : Type.Sword, 0, pos);
            }
        }
    }

    /// <summary>
    /// Walkers join the list in the order of their cells, so walker 1 becomes players[0] if he
    /// stands in a lower row than walker 0. Look them up by id, not by index.
    /// </summary>
    private void InitPlayer(int id, Cell pos)
    {
        players.Add(Place(playerTemplates[id], pos));
        players[^1].Init(id);
    }

    /// <summary>
    /// Needs gridSize to turn guards towards the middle: with six columns, 0 to 2 look right and 3
    /// to 5 left.
    /// </summary>
    private void InitItem(Type type, int typeId, Cell pos)
    {
        // A guard's template goes by his hearts, so two hearts take enemyTemplates[1]. A type
        // without a template, such as Player, gives null and places nothing.
        OneStrokeMazeItem? template = type switch
        {
            Type.Enemy => enemyTemplates[OneStrokeMazeRules.HeartsOf(typeId) - 1],
            Type.Gem => gemTemplate,
            Type.Sword => swordTemplate,
            Type.Goal => goalTemplate,
            Type.Switch => switchTemplate,
            Type.Trap => trapTemplate,
            Type.OneWay => onewayTemplate,
            Type.GoalLocked => doorLockedTemplate,
            Type.Key => keyTemplate,
            Type.Treasure => treasureTemplate,
            Type.Warp => warpTemplate,
            _ => null,
        };
        if (template is null)
        {
            return;
        }

        OneStrokeMazeItem item = Place(template, pos);
        item.Init(pos, typeId);
        (item as OneStrokeMazeEnemy)?.Look(isRight: pos.X < gridSize.X / 2);
        if (item.IsSetOrder)
        {
            GameController.Instance.SortSprites(item.Object, -10 * pos.Y);
        }

        items.Add(item);
    }

    private T Place<T>(T template, Cell pos)
        where T : SceneComponent
    {
        SceneObject copy = template.Object.Clone(board);
        (copy.Transform.LocalPosition, copy.Active) = (GridToPoint(pos), true);
        return copy.Get<T>()!;
    }

    private void CreateBoardFromHistory(OneStrokeMazeHistory state)
    {
        State = state;
        foreach (OneStrokeMazePlayer player in players)
        {
            player.FromHistory(state[player.id]);
            Stand(player, state[player.id].Pos);
        }

        cells.ForEach(cell => cell.FromHistory(new OneStrokeMazeHistoryNode(state.Crumbled.Has(cell.Pos))));
        UpdateItems();
    }

    /// <summary>
    /// The type is passed along with the position because a guard and his gem stand on the same
    /// cell.
    /// </summary>
    private void UpdateItems() => items.ForEach(item => item.FromHistory(rules.NodeOf(State, item.Pos, item.type)));

    /// <summary>He is drawn in front of what shares his row.</summary>
    private void Stand(OneStrokeMazePlayer player, Cell pos)
    {
        player.Transform.LocalPosition = GridToPoint(pos);
        // In row 2 a walker gets -16, in front of an item's -20 there but behind the -10 of row 1.
        GameController.Instance.SortSprites(player.Object, (-10 * pos.Y) + 4);
    }

    /// <summary>A step that loses the stage cannot be undone, so it is marked as deadly.</summary>
    private void Highlight(ulong targets)
    {
        foreach (OneStrokeMazeCell cell in cells)
        {
            bool isTarget = targets.Has(cell.Pos);
            // The move is tried only to learn whether it fails, and its result is not stored.
            // Cells outside the targets skip the trial, and a set of 0 clears the marks.
            cell.Select(isTarget, isDeadly: isTarget && rules.Move(State, cell.Pos).IsFailed);
        }
    }
}
