namespace Tamsel;

/// <summary>The wall of portraits that may never touch each other.</summary>
public sealed class Level245Controller : MansionDoorPuzzleController
{
    public List<Level245Picture> pictures = [];

    /// <summary>Whether a picture with these bounds would touch another one. That one takes offence.</summary>
    public bool IsHitOther(Level245Picture picture, Bounds bounds)
    {
        foreach (Level245Picture other in pictures)
        {
            if (other != picture && bounds.Overlaps(other.col!.Bounds))
            {
                other.TakeOffence();
                return true;
            }
        }

        return false;
    }
}
