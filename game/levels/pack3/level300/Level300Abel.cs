namespace Tamsel;

/// <summary>Abel, who waits for a sword.</summary>
public sealed class Level300Abel : SceneComponent
{
    /// <summary>Where he takes a line that is put down.</summary>
    public BoxCollider handCol = null!;

    /// <summary>His fist. The blade lies along its x axis.</summary>
    public SceneObject swordContainer = null!;
    public SimpleAnimationController anim = null!;
    public SceneObject sweat = null!;
    public Level300Controller controller = null!;

    public void Attack() => controller.Attack();
}
