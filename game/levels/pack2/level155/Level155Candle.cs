using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>A candle that was cast around the drawer's key. When the wax has melted, the key can be dragged.</summary>
public sealed class Level155Candle : DragAndDropOrderUnit
{
    public SceneObject fireParticle = null!;

    /// <summary>The wax.</summary>
    public NoiseDead noiseDead = null!;
    public Sound fireSound = null!;
    public Level155Drawer drawer = null!;

    public bool IsKey { get; private set; }

    /// <summary>Returns whether this call has lit it.</summary>
    public bool Fire()
    {
        if (IsKey)
        {
            return false;
        }

        IsKey = true;
        StartRoutine(CoFire());
        return true;
    }

    public override void EndDrag()
    {
        if (IsKey && !drawer.IsOpened && !level.IsPausing && IsIntersects(drawer.col!))
        {
            drawer.Open();
            EndDragNoSound();
            Object.Active = false; // the key stays in the lock
        }
        else
        {
            base.EndDrag();
        }
    }

    private IEnumerator CoFire()
    {
        GameController.Instance.SoundAndVibration(fireSound, Vibration.Mode.Pop);
        fireParticle.Active = true;
        noiseDead.Dead(1, 0, isSetInactive: true);
        yield return 1f;

        fireParticle.Active = false;
        PlaySound("Solved2");
        IsInactive = false;
    }
}
