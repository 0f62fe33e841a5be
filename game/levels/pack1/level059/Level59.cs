/*
 * Wins the level once all its Level59Unit figures are cleared; each figure calls CheckComplete
 * after setting its own IsCleared, so the last one triggers the win.
 */
namespace Tamsel;

/// <summary>Won when every figure has gone through the door.</summary>
public sealed class Level59 : Level
{
    public SpriteRenderer WallL = null!;
    public SpriteRenderer WallR = null!;

    public void CheckComplete()
    {
        if (units.OfType<Level59Unit>().All(figure => figure.IsCleared))
        {
            this.CompleteAfter("Lemonade");
        }
    }

    protected override void StartStep()
    {
        base.StartStep();
        WallController.Place(WallL.Transform, -1);
        WallController.Place(WallR.Transform, 1);
    }
}
