namespace Tamsel;

/// <summary>The land, which a finger slides past Abel. Pulled far enough, it rolls on by itself and delivers the battle.</summary>
public sealed class Level84Controller : SlidingUnit
{
    private const float ScrollSpeed = 5;
    private const float BattleTime = 2;

    /// <summary>The local x from which on it rolls by itself.</summary>
    public float detectX;

    /// <summary>The x in the world at which it stops.</summary>
    public float targetX;
    public SimpleAnimationController knightAndGoblins = null!;

    private bool isComplete;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        if (!isComplete && Transform.LocalPosition.X <= detectX)
        {
            Complete();
        }

        return isOver;
    }

    /// <summary>A finger on a thing that stands on the land has hold of the land, too.</summary>
    public override void StartAction(int id, Unit? invoker) => level.StartDrag(this);

    private void Complete()
    {
        isComplete = true;
        SetInputState(false);
        StartRoutine(CoForceScroll());
        PlaySound("Solved2");
        StopBGM();
    }

    private IEnumerator CoForceScroll()
    {
        Vector3 place = Transform.Position;
        do
        {
            place.X = MathF.Max(place.X - (ScrollSpeed * World.FrameTime), targetX);
            Transform.Position = place;
            yield return null;
        }
        while (place.X > targetX);

        knightAndGoblins.PlayAnimSimple("Win");
        PlaySound("Lose");
        yield return BattleTime;
        level.Complete();
    }
}
