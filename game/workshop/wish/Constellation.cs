namespace Tamsel;

/// <summary>A figure among the stars. It must be drawn in one line that comes back to where it has begun, wherever that is, and either
/// way round.</summary>
public sealed class Constellation : LineDrawer
{
    /// <summary>The numbers of its stars, all around.</summary>
    public List<int> answer = [];

    public override void EndDrag()
    {
        base.EndDrag();
        if (!IsRight() || !Detect())
        {
            ClearLine();
        }
    }

    private bool IsRight()
    {
        List<int> drawn = currentSnapPoints.ConvertAll(point => point.id);
        if (drawn.Count != answer.Count + 1 || drawn[0] != drawn[^1])
        {
            return false;
        }

        int first = answer.IndexOf(drawn[0]);
        bool Goes(int way) => first >= 0
            && Enumerable.Range(0, answer.Count).All(i => drawn[i] == answer[(first + (way * i) + answer.Count) % answer.Count]);
        return Goes(1) || Goes(-1);
    }
}
