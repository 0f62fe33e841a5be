/*
 * Carries a food or sauce to a plate: letting go picks the nearest plate it touches and passes
 * itself to DropFood, or announces why nothing was hit. While the level is pausing, nothing is
 * dropped.
 */
namespace Tamsel;

/// <summary>A food or a bottle of sauce on its way to a plate.</summary>
public sealed class Level169Food : DragAndDropOrderUnit
{
    public Type type;
    public Level169Controller controller = null!;

    public Level169Food() => (interaction, FixedOrder) = (Interaction.Drag, true);

    public enum Type
    {
        Beaf,
        Fish,
        Lobster,
        Salad,
        GreenSauce,
        RedSauce,
    }

    public bool IsSauce => type is Type.GreenSauce or Type.RedSauce;

    public override void EndDrag()
    {
        if (!level.IsPausing)
        {
            Drop();
        }

        base.EndDrag();
        // A food vanishes whether or not it hit a plate, and its box switches it on again at the
        // next touch. Sauce bottles stay.
        Object.Active = IsSauce;
    }

    private void Drop()
    {
        Level169Plate? plate = controller.plates.Where(plate => IsIntersects(plate.col!))
            .MinBy(plate => Vector3.Distance(plate.Transform.Position, Transform.Position));
        if (plate is not null)
        {
            plate.DropFood(this);
        }
        else
        {
            level.Announce(IsIntersects(controller.plates[0].targetCol!) ? "NoPlate" : "Spilt");
        }
    }
}
