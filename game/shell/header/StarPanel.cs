namespace Tamsel;

/// <summary>Tells that the level hides a star, offers help, and shows whether the star has been found.</summary>
public sealed class StarPanel : SceneComponent
{
    public SceneObject star = null!;

    public void UpdateView() => star.Active = User.Instance.IsStarAquired(GameController.Instance.level.data.stage);
}
