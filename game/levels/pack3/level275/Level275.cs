namespace Tamsel;

/// <summary>A flower needs sun, moon and rain under a sky that is turned like a dial. The rain cloud only comes at night and only rains by day,
/// so one finger holds it while another turns the sky.</summary>
public sealed class Level275 : MultiTouchLevel
{
    public SceneObject moon = null!;
    public SceneObject sun = null!;
    public Level275Cloud rainCloud = null!;
    public Level275Flower flower = null!;
    public SceneObject pepe = null!;
    public SceneObject pepeJoy = null!;

    private const float RayLength = 20;

    public bool IsSunLightReach => IsLightReach(sun);

    public bool IsMoonLightReach => IsLightReach(moon);

    public void CompleteLevel()
    {
        SetInputState(false);
        rainCloud.SetComplete();
        GameController.Instance.DelayedAction(
            () =>
            {
                (pepe.Active, pepeJoy.Active) = (false, true);
                Complete();
            },
            0.5f);
    }

    private bool IsLightReach(SceneObject light)
    {
        foreach (RayHit hit in World.RayAll(light.Transform.Position, -Vector2.UnitY, RayLength, "UnitB"))
        {
            if (hit.Collider.Get<Level275Cloud>() is { IsVisible: true })
            {
                return false;
            }
        }

        return true;
    }
}
