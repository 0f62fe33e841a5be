using Platform.Sounds;

namespace Tamsel;

/// <summary>An arrow that can be set alight on its way. Whatever lights it calls <see cref="OnFire"/>; a plain <see cref="Fire"/> does not.</summary>
public class FireArrow : Arrow
{
    /// <summary>The flame at its tip, hidden until it is lit.</summary>
    public SceneObject fire = null!;
    public Sound fireSound = null!;

    public bool IsFired { get; private set; }

    public void OnFire()
    {
        if (!IsFired)
        {
            IsFired = true;
            fire.Active = true;
            SoundManager.Instance.PlaySE(fireSound);
        }
    }
}
