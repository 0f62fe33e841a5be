/*
 * Counts the heroes inside the trigger, and sets the pictures and the jar anew from that count
 * whenever one enters or leaves.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>A plate that keeps a jar open while a hero stands on it.</summary>
public sealed class FlipGameSwitch : FlipGameTarget
{
    public FlipGameCapsule capsule = null!;
    public SceneObject imageOff = null!;
    public SceneObject imageOn = null!;

    /// <summary>
    /// A count, not a flag: with two heroes on the plate, one leaving gives 1 and the jar stays
    /// open.
    /// </summary>
    private int heroes;

    public void SwitchOn(bool on)
    {
        (imageOn.Active, imageOff.Active) = (on, !on);
        capsule.SetCapsule(!on);
        GameController.Instance.SoundAndVibration("Switch2", Vibration.Mode.Pop);
    }

    protected override void TriggerEnterStep(Collider other) => Count(other, 1);

    protected override void TriggerExitStep(Collider other) => Count(other, -1);

    private void Count(Collider other, int change)
    {
        if (other.Object.Tag == "Player")
        {
            heroes += change;
            // This runs at every step on or off, so a second hero's arrival plays the sound again.
            SwitchOn(heroes > 0);
        }
    }
}
