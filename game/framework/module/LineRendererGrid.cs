namespace Quorvik.Module;

/// <summary>A grid of drawn lines around its object.</summary>
public sealed class LineRendererGrid : SceneComponent
{
    /// <summary>How large a cell is.</summary>
    public Vector2 gridSize = new(0.8f, 0.8f);

    /// <summary>How many cells it has.</summary>
    public Cell division = new(10, 10);

    /// <summary>The pattern of a line, with its width and colour.</summary>
    public LineRenderer? lineRenderObjectTemplate;

    /// <summary>The lines it has made so far; a copy goes on with its own.</summary>
    public List<LineRenderer> lineRenderers = [];

    public void SetGrid(Cell division, Vector2 gridSize)
    {
        Object.Active = true;
        (this.division, this.gridSize) = (division, gridSize);
        UpdateView();
    }

    public void SetColor(Color color)
    {
        foreach (LineRenderer line in lineRenderers.Append(lineRenderObjectTemplate!))
        {
            (line.StartColor, line.EndColor) = (color, color);
        }
    }

    public void Hide() => Object.Active = false;

    protected override void StartStep() => UpdateView();

    /// <summary>Lines have round ends, so the corners close by themselves.</summary>
    private void UpdateView()
    {
        Vector2 half = gridSize * new Vector2(division.X, division.Y) / 2;
        lineRenderObjectTemplate!.Enabled = false;
        int used = 0;
        for (int i = 0; i <= division.X; i++)
        {
            float x = (gridSize.X * i) - half.X;
            TakeLine(used++).SetPoints(new Vector3(x, -half.Y, 0), new Vector3(x, half.Y, 0));
        }

        for (int i = 0; i <= division.Y; i++)
        {
            float y = (gridSize.Y * i) - half.Y;
            TakeLine(used++).SetPoints(new Vector3(-half.X, y, 0), new Vector3(half.X, y, 0));
        }

        for (int i = used; i < lineRenderers.Count; i++)
        {
            lineRenderers[i].Enabled = false;
        }
    }

    private LineRenderer TakeLine(int index)
    {
        if (index == lineRenderers.Count)
        {
            lineRenderers.Add(lineRenderObjectTemplate!.Object.Clone(Object).Get<LineRenderer>()!);
        }

        LineRenderer line = lineRenderers[index];
        (line.Enabled, line.world) = (true, false);
        return line;
    }
}
