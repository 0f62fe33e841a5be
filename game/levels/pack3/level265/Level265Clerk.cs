using System.Globalization;

namespace Tamsel;

/// <summary>Mammon's clerk, who keeps count of the broken tiles.</summary>
public sealed class Level265Clerk : SceneComponent
{
    public MathBattleController roof = null!;
    public Label tally = null!;

    public void Count() => Write(roof.floors.Count(floor => !floor.IsActive));

    public void CountAll() => Write(roof.floors.Count);

    private void Write(int tiles) => tally.Text = tiles.ToString(CultureInfo.InvariantCulture);
}
