/*
 * Runs a routine that shows the number, shifts it about its parent's origin for one second, then
 * centres and hides it.
 */
namespace Tamsel;

/// <summary>Shows the damage of a blow as a trembling number for one second.</summary>
public sealed class DamageNumber : SceneComponent
{
    public Label text = null!;

    public void ShowDamage(int damage) => StartRoutine(CoShowDamage(damage));

    protected override void StartStep() => text.Object.Active = false;

    private int Side() => World.Decoration.Value < 0.5f ? -1 : 1;

    private IEnumerator CoShowDamage(int damage)
    {
        text.Text = $"{damage}";
        text.Object.Active = true;
        // Each call picks one of four corners, such as (-1, 1), so the label ends off centre and
        // must be put back.
        yield return GameController.Instance.CoTimeAction(1, _ => text.Transform.LocalPosition = new Vector3(Side(), Side(), 0));
        text.Transform.LocalPosition = Vector3.Zero;
        text.Object.Active = false;
    }
}
