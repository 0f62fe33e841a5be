namespace Tamsel;

/// <summary>Makes Abel jump or duck.</summary>
public sealed class Level181Button : Unit
{
    public Level181Abel abel = null!;

    /// <summary>0 jumps, any other ducks.</summary>
    public int type;

    public override bool Detect()
    {
        if (type == 0)
        {
            abel.Jump();
        }
        else
        {
            abel.Squat();
        }

        return base.Detect();
    }
}
