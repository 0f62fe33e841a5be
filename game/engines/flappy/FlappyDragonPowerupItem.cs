/*
 * Shows its bonus on the label, then passes it to AddPower when the "Player" object enters, and
 * deactivates itself.
 */
namespace Tamsel;

/// <summary>Adds to the dragon's power, or multiplies it. Its object has a trigger.</summary>
public sealed class FlappyDragonPowerupItem : SceneComponent
{
    public int val;
    public bool IsMultiply;
    public Label text = null!;

    protected override void CreateStep() => text.Text = $"{(IsMultiply ? "x" : "+")}{val}";

    protected override void TriggerEnterStep(Collider other)
    {
        if (other.Object.Tag == "Player")
        {
            FlappyDragon dragon = other.Object.Get<FlappyDragon>()!;
            // AddPower only adds, so a factor goes in as the gain: x3 at power 5 adds 10, making
            // 15.
            dragon.AddPower(IsMultiply ? dragon.Power * (val - 1) : val);
            GameController.Instance.level.PlaySEInList("PickItem");
            Object.Active = false;
        }
    }
}
