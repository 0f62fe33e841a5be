/*
 * Launches the fireball from fireStartPos when the button is pressed; the outcome is not decided
 * here but by what Level35Fireball meets in flight: wood, bat or the left edge.
 */
using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>Gordon has one fireball, and cannot aim it.</summary>
public sealed class Level35Mage : Spellcaster
{
    public Level35Fireball fireballTemplate = null!;
    public Transform fireStartPos = null!;
    public Button fireButton = null!;
    public Sound fireSound = null!;

    public void OnPressFireButton()
    {
        Cast(fireButton, Vibration.Mode.Nope);
        GameController.Instance.ShowParticle(fireballTemplate.Object, fireStartPos.Position);
        SoundManager.Instance.PlaySE(fireSound);
    }
}
