namespace Tamsel;

/// <summary>A door of Kai's house. Its place is where he hovers in front of it.</summary>
public sealed class Level315Gate : SceneComponent
{
    /// <summary>Where he may fly once he has come out here.</summary>
    public BoxCollider? MovableArea;

    /// <summary>The other end of the passage; the goal has none.</summary>
    public Level315Gate? other;
    public BoxCollider col = null!;

    /// <summary>Who must be beaten before one may pass.</summary>
    public Level315Enemy? enemy;

    /// <summary>Shown while he is in front of it.</summary>
    public SceneObject selector = null!;
    public bool IsGoal;

    public bool IsUnlocked { get; private set; }

    public void Select(bool on) => selector.Active = on;

    /// <summary>Opens the goal: whatever has barred it dissolves.</summary>
    public void UnlockDoor()
    {
        IsUnlocked = true;
        Get<NoiseDead>()!.Dead(1, 0, isSetInactive: false);
    }
}
