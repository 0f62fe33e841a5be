/*
 * Each change of flame plays its sound and animation, then checks the puzzle.
 */
namespace Tamsel;

/// <summary>A torch that serves as a birthday candle.</summary>
public sealed class Level242Torch : DraggableTorch
{
    public Level242Controller controller = null!;

    public override void UpdateFire(bool isFired)
    {
        base.UpdateFire(isFired);
        level.PlaySEInList(isFired ? "Fire" : "Extinguish");
        PlayAnim(isFired ? "Default" : "Out");
        // Tested first because a complete solution also meets the pattern and would otherwise
        // announce "OneMissing".
        if (controller.IsComplete())
        {
            controller.Complete();
        }
        else if (controller.IsPatternMet)
        {
            level.Announce("OneMissing");
        }
    }
}
