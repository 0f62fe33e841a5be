namespace Tamsel;

/// <summary>The glitter on the fish that has swallowed the star. It lies below that <see cref="Fish"/>, and is there only in star mode.</summary>
public sealed class FishStar : Star
{
    public Star star = null!;
    public SceneObject effect = null!;

    /// <summary>The star leaves the wriggling fish and is found.</summary>
    public void ShowStar()
    {
        Vector3 place = star.Transform.Position;
        effect.Active = false;
        star.SetOrder(21);
        star.Object.Parent = level.Object;
        star.Transform.Position = place with { Z = 0 };
        star.Transform.LocalRotation = Quaternion.Identity;
        star.StartAction(0, null);
    }
}
