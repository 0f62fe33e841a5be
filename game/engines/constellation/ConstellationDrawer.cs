namespace Tamsel;

/// <summary>A figure of stars that is drawn in one closed stroke, from any of its stars and in either direction.
/// <para>The scene puts <see cref="LineSnapPoint"/>s with ids below it and sets <c>snapPointOnly</c>, <c>isCheckSnapToLine</c> and
/// <c>allowSnapToSamePoint</c>. No other star may lie within <c>snapDistance</c> of the outline.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Unclosed" for a stroke that follows the outline and stops early, and "Wrong" for one that
/// leaves it. Level 137 is an example.</para></summary>
public abstract class ConstellationDrawer : LineDrawer
{
    /// <summary>The ids of the figure's stars, in the order of its outline.</summary>
    public List<int> answer = [];

    /// <summary>A stroke over fewer stars is no attempt.</summary>
    private const int FewestStars = 3;

    /// <summary>With a line to spare, the closing star would be taken twice.</summary>
    protected override string? Mistake =>
        maxLineCount == answer.Count ? base.Mistake : $"{Object} needs a maxLineCount of {answer.Count}, one line for each star of its answer";

    public virtual bool IsComplete() => currentSnapPoints.Count == answer.Count + 1 && FollowsOutline();

    /// <summary>Lets the scene answer a stroke that has not closed the figure.</summary>
    protected void AnnounceMiss()
    {
        if (currentSnapPoints.Count >= FewestStars && !level.IsPausing)
        {
            level.Announce(FollowsOutline() ? "Unclosed" : "Wrong");
        }
    }

    private bool FollowsOutline()
    {
        int start = answer.IndexOf(currentSnapPoints[0].id);
        bool Goes(int stride) => currentSnapPoints.Index().All(star => star.Item.id == answer[(start + (star.Index * stride)) % answer.Count]);
        return start >= 0 && (Goes(1) || Goes(answer.Count - 1));
    }
}
