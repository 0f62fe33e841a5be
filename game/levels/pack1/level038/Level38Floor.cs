namespace Tamsel;

/// <summary>One step of the path in <see cref="Level38"/>.</summary>
public sealed class Level38Floor : SceneComponent
{
    public bool IsEnemy;
    public bool IsKey;

    /// <summary>Where figures stand.</summary>
    public Transform center = null!;

    /// <summary>The key on it, or the enemy that the level has put there.</summary>
    public SceneObject? MyObject;

    public bool isDirLeft;

    /// <summary>The angles of a figure on it.</summary>
    public Vector3 Facing => new(0, isDirLeft ? 180 : 0, 0);
}
