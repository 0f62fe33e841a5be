/*
 * Sorts a hit by the fireball's type, and for red starts a routine that shrinks the block, then
 * marks it melted and switches it off.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>Ice that red fire melts. It announces "Melted", and "Chilled" for blue fire.</summary>
public sealed class IceBlock : FireballTarget
{
    public Sound? sound;

    private const float MeltTime = 0.25f;

    public bool IsMelt { get; private set; }

    public override void Hit(Fireball fireball)
    {
        bool isRed = fireball.type == Fireball.Red;
        // Announced at the hit, before the shrinking has begun.
        GameController.Instance.level.Announce(isRed ? "Melted" : "Chilled");
        if (isRed)
        {
            StartRoutine(CoMelt());
        }
    }

    private IEnumerator CoMelt()
    {
        if (sound is not null)
        {
            SoundManager.Instance.PlaySE(sound);
        }

        yield return GameController.Instance.CoTimeAction(MeltTime, t => Transform.LocalScale = Vector3.One * (1 - t));
        // The mage's key check reads this flag, so the key cannot be taken during the 0.25 seconds
        // of shrinking.
        IsMelt = true;
        Object.Active = false;
    }
}
