namespace Tamsel;

/// <summary>A crate that never runs out: a touch puts its food under the finger.</summary>
public sealed class Level169FoodBox : Unit
{
    public Level169Food food = null!;

    public Level169FoodBox() => (interaction, FixedOrder) = (Interaction.Touch, true);

    public override bool Detect()
    {
        food.Object.Active = true;
        food.ForceStartDrag();
        return base.Detect();
    }
}
