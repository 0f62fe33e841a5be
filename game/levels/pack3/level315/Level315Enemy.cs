namespace Tamsel;

/// <summary>Guards a gate. Only somebody with more hearts beats it, and pays with as many as it had.</summary>
public sealed class Level315Enemy : SceneComponent
{
    public int power;

    /// <summary>Where Kai begins the fight, and how he is turned then.</summary>
    public Transform playerPos = null!;
    public List<SceneObject> hearts = [];
    public NoiseDead dead = null!;

    public bool IsDead { get; private set; }

    public void UpdateLife(int life)
    {
        for (int i = 0; i < hearts.Count; i++)
        {
            hearts[i].Active = i < life;
        }
    }

    /// <summary>It flutters up when somebody comes through the door behind it, and sits there until there is a fight.</summary>
    public void Startle(bool on) => Get<ClipPlayer>()!.Play(on ? "Startled" : "Default");

    public void Dead()
    {
        IsDead = true;
        UpdateLife(0);
        dead.Dead(1, 0, isSetInactive: true);
    }

    protected override void StartStep() => UpdateLife(power);
}
