namespace Quorvik.Module;

/// <summary>Finds the cheapest way over a board.</summary>
public sealed class PathFinder : SceneComponent
{
    public HCalculationType hCalcType;
    public bool IsDiagonalSearch = true;

    /// <summary>After so many cells the search gives up.</summary>
    public int MaxSearchCount = 1000;
    public List<MapchipCost> mapchipCostList = [];

    private const int DEFAULT_COST = 10;
    private const int DIAGONAL_COST = 14;

    private readonly Dictionary<Cell, PathNode> map = [];
    private readonly List<PathNode> openList = [];
    private readonly List<Cell> searchPoints = [];

    /// <summary>How the rest of the way is estimated.</summary>
    public enum HCalculationType
    {
        Manhattan,
        Euclidean,
    }

    /// <summary>To be called when <see cref="IsDiagonalSearch"/> has changed. Among equal ways the order of the neighbours decides.</summary>
    public void SetSearchPoints()
    {
        searchPoints.Clear();
        for (int x = -1; x <= 1; x++)
        {
            for (int y = -1; y <= 1; y++)
            {
                if (x == 0 ? y != 0 : y == 0 || IsDiagonalSearch)
                {
                    searchPoints.Add(new Cell(x, y));
                }
            }
        }
    }

    /// <summary>Takes over a board of chips: the first index is the column.</summary>
    public void UpdateMap(int[,] _map)
    {
        for (int x = 0; x < _map.GetLength(0); x++)
        {
            for (int y = 0; y < _map.GetLength(1); y++)
            {
                Cell pos = new(x, y);
                PathNode node = GetNode(pos) ?? (map[pos] = new PathNode(pos));
                node.mapchipCost = MapchipCost(_map[x, y]);
            }
        }
    }

    public int MapchipCost(int id) => mapchipCostList.First(chip => chip.id == id).cost;

    public void Reset()
    {
        foreach (PathNode node in map.Values)
        {
            node.Reset();
        }

        openList.Clear();
    }

    public PathNode? GetNode(Cell pos) => map.GetValueOrDefault(pos);

    public bool IsNextTo(Cell pos1, Cell pos2) => Math.Abs(pos1.X - pos2.X) + Math.Abs(pos1.Y - pos2.Y) == 1;

    /// <summary>Adds the cells from the start to the goal, or to the first neighbour of the goal that is reached.</summary>
    public bool Find(Cell start, Cell goal, List<Cell> result, bool isNextToGoal) =>
        Find(start, goal, result, isNextToGoal ? searchPoints.ConvertAll(offset => goal + offset) : null);

    /// <summary>Adds the cells from the start to the goal, or to the first of the targets that is reached.</summary>
    public bool Find(Cell start, Cell goal, List<Cell> result, List<Cell>? targetPoints)
    {
        Reset();
        if (GetNode(start) is not { } first || GetNode(goal) is not { } end)
        {
            return false;
        }

        first.H = CalcHCost(start, goal);
        first.state = PathNode.State.Open;
        openList.Add(first);
        for (int count = 0; openList.Count > 0 && count < MaxSearchCount; count++)
        {
            PathNode node = openList[0];
            openList.RemoveAt(0);
            node.state = PathNode.State.Closed;
            if (node == end || targetPoints?.Contains(node.pos) == true)
            {
                AddPath(node, result);
                return true;
            }

            Expand(node, goal);
        }

        return false;
    }

    protected override void CreateStep() => SetSearchPoints();

    private static void AddPath(PathNode end, List<Cell> result)
    {
        int start = result.Count;
        for (PathNode? node = end; node is not null; node = node.parent)
        {
            result.Insert(start, node.pos);
        }
    }

    private int CalcHCost(Cell from, Cell goal)
    {
        (int x, int y) = (Math.Abs(from.X - goal.X), Math.Abs(from.Y - goal.Y));
        return hCalcType == HCalculationType.Euclidean
            ? (int)(MathF.Sqrt((x * x) + (y * y)) * DEFAULT_COST)
            : (IsDiagonalSearch ? Math.Max(x, y) : x + y) * DEFAULT_COST;
    }

    /// <summary>Looks at all neighbours, and puts those in the queue to which this is the cheapest way so far.</summary>
    private void Expand(PathNode node, Cell goal)
    {
        foreach (Cell offset in searchPoints)
        {
            if (GetNode(node.pos + offset) is not { state: not PathNode.State.Closed, mapchipCost: >= 0 } next)
            {
                continue;
            }

            int g = node.G + (offset.X != 0 && offset.Y != 0 ? DIAGONAL_COST : DEFAULT_COST) + node.mapchipCost;
            int h = CalcHCost(next.pos, goal);
            if (next.state == PathNode.State.None || g + h < next.F)
            {
                (next.parent, next.G, next.H, next.F) = (node, g, h, g + h);
                next.state = PathNode.State.Open;
                openList.Remove(next);
                AddNodeToOpenList(next);
            }
        }
    }

    /// <summary>The cheapest comes first; among equals, who came first.</summary>
    private void AddNodeToOpenList(PathNode node) => openList.Insert(openList.FindLastIndex(open => open.F <= node.F) + 1, node);
}
