namespace Tamsel;

/// <summary>A muddy cow, real or not. Each stroke over her takes one clod off, wherever the finger came down. The level is won when the whole herd is clean, in any order.</summary>
public sealed class Level78Cow : RubbingUnit
{
    /// <summary>One for each rub.</summary>
    public List<SpriteRenderer> clods = [];

    public SceneObject splat = null!;
    public List<Level78Cow> herd = [];

    /// <summary>What the level announces when she is only poked, and when she is clean.</summary>
    public string pokedState = "";
    public string cleanState = "";

    /// <summary>Her mud on the one who scrubs her, shown when she is clean.</summary>
    public SceneObject stain = null!;

    private int rubsAtTouch;
    private bool isPoked;

    private bool IsClean => currentRubCount >= rubCount;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        (rubsAtTouch, isPoked) = (currentRubCount, col!.Bounds.Contains(point));
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        int before = currentRubCount;
        bool isDone = base.UpdateDrag(point, offset);
        if (currentRubCount > before)
        {
            clods[^currentRubCount].Object.Active = splat.Active = false;
            splat.Active = true;
        }

        return isDone;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        stain.Active = IsClean;
        if (currentRubCount == rubsAtTouch && !isPoked)
        {
            return;
        }

        if (herd.TrueForAll(cow => cow.IsClean))
        {
            level.CompleteAfter("Solved");
        }
        else if (IsClean || currentRubCount == rubsAtTouch)
        {
            level.Announce(IsClean ? cleanState : pokedState);
        }
    }
}
