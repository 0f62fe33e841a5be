namespace Tamsel;

/// <summary>A thing in one of the two pictures that answers a tap, unless a difference is still to be found there.</summary>
public class FindTheDifferenceUnit : Unit
{
    public virtual void Touch()
    {
    }
}
