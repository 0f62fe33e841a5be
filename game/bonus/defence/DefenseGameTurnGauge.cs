/*
 * Writes the turn as "3/10" and stretches the bar to 0.3 for it. Init comes first, because SetVal
 * divides by the maximum.
 */
namespace Tamsel;

/// <summary>Shows the turn, and how many there can be.</summary>
public sealed class DefenseGameTurnGauge : SceneComponent
{
    public SceneObject fill = null!;
    public Label text = null!;

    private int max;

    public void Init(int val, int max)
    {
        this.max = max;
        SetVal(val);
    }

    public void SetVal(int val)
    {
        text.Text = $"{val}/{max}";
        fill.Transform.LocalScale = new Vector3(Math.Clamp((float)val / max, 0, 1), 1, 1);
    }
}
