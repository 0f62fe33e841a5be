using Platform.Sounds;

namespace Tamsel;

/// <summary>Something that is lit once and then burns for good. A <see cref="Fire"/> finds it by a collider on the same object.</summary>
public class FireTarget : SceneComponent
{
    /// <summary>Its flame, hidden until it is lit.</summary>
    public SceneObject fire = null!;
    public Sound? fireSound;

    public bool IsFired { get; set; }

    public virtual void OnFire()
    {
        if (IsFired)
        {
            return;
        }

        IsFired = true;
        fire.Active = true;
        if (fireSound is not null)
        {
            SoundManager.Instance.PlaySE(fireSound);
        }
    }
}
