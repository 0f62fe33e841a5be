namespace Tamsel;

/// <summary>One of two doors that lead to each other. Its place is 0.2 above the floor.</summary>
public sealed class Level269Gate : SceneComponent
{
    /// <summary>Where Pepe can be dragged when he has come out of this door.</summary>
    public BoxCollider MovableArea = null!;
    public Level269Gate other = null!;
    public BoxCollider col = null!;
    public Level269Enemy? enemy;
    public SceneObject selector = null!;
    public bool IsGoal;

    public void Select(bool on) => selector.Active = on;
}
