namespace Tamsel;

/// <summary>An endless row: while its object is moved, the piece that leaves at one end is put at the other.</summary>
public sealed class InfiniteScrollObject : SceneComponent
{
    /// <summary>Two or more of its children, equally spaced. The row may be slanted.</summary>
    public List<SceneObject> nodes = [];
    public bool IsScrollHorizontal = true;

    /// <summary>The world coordinates along the axis beyond which a piece has left.</summary>
    public float LeftNodeMovePos;
    public float RightNodeMovePos;

    private SceneObject leftNode = null!;
    private SceneObject rightNode = null!;
    private float lastPos;

    /// <summary>From one piece to the next.</summary>
    public Vector3 ScrollOffset { get; private set; }

    protected override void StartStep()
    {
        lastPos = Along(Object);
        FindEnds();
        ScrollOffset = nodes.OrderBy(Along).ElementAt(1).Transform.Position - leftNode.Transform.Position;
    }

    protected override void FrameStep()
    {
        float pos = Along(Object);
        if (pos > lastPos && Along(rightNode) > RightNodeMovePos)
        {
            rightNode.Transform.Position = leftNode.Transform.Position - ScrollOffset;
            FindEnds();
        }
        else if (pos < lastPos && Along(leftNode) < LeftNodeMovePos)
        {
            leftNode.Transform.Position = rightNode.Transform.Position + ScrollOffset;
            FindEnds();
        }

        lastPos = pos;
    }

    private float Along(SceneObject thing) => thing.Transform.Position[IsScrollHorizontal ? 0 : 1];

    private void FindEnds() => (leftNode, rightNode) = (nodes.MinBy(Along)!, nodes.MaxBy(Along)!);
}
