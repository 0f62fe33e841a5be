namespace Tamsel;

/// <summary>A friend who can take Charlotte's orb.</summary>
public abstract class Level329Character : Unit
{
    public Level329Controller controller = null!;

    /// <summary>Shown while an orb is carried about, to say that he wants it.</summary>
    public SceneObject orbTargetWave = null!;
    public SceneObject sweat = null!;

    /// <summary>The orb in his hands.</summary>
    public SceneObject orb = null!;

    public bool HasOrb { get; private set; }

    public virtual void ReceiveOrb()
    {
        orb.Active = HasOrb = true;
        level.PlaySEInList("ReceiveOrb");
    }

    public void RemoveOrb() => orb.Active = HasOrb = false;

    public virtual void ShowOrbTarget(bool on) => orbTargetWave.Active = on;

    public void ShowSweat(float time, float delay) => StartRoutine(CoShowSweat(time, delay));

    private IEnumerator CoShowSweat(float time, float delay)
    {
        yield return delay;
        sweat.Active = true;
        yield return time;
        sweat.Active = false;
    }
}
