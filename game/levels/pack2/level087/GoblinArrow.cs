namespace Tamsel;

/// <summary>An arrow that the knight can strike back. The farther it has come, the harder it returns.</summary>
public sealed class GoblinArrow : Arrow
{
    /// <summary>The x from which a blow catches it, and the x from which it no longer does.</summary>
    public Vector2 arrowXRange;

    /// <summary>The velocity with which it returns from the start of that range, and from its end.</summary>
    public Vector2 minArrowVec;
    public Vector2 maxArrowVec;

    private Level87Knight knight = null!;

    public void Init(Level87Knight knight)
    {
        this.knight = knight;
        knight.AddTargetArrow(this);
    }

    /// <summary>Stops it and lets its life begin again.</summary>
    public void Reset()
    {
        time = 0;
        rb.Velocity = Vector2.Zero;
    }

    /// <summary>Sends it back if it is within range, and returns whether it was.</summary>
    public bool StrikeBack()
    {
        float x = Transform.Position.X;
        if (x < arrowXRange.X || x >= arrowXRange.Y)
        {
            return false;
        }

        Reset();
        Shoot(Vector2.Lerp(minArrowVec, maxArrowVec, (x - arrowXRange.X) / (arrowXRange.Y - arrowXRange.X)));
        return true;
    }

    public override void Remove()
    {
        knight.RemoveTargetArrow(this);
        base.Remove();
    }
}
