namespace Tamsel;

/// <summary>A gargoyle on the gable. It plays "Show" when it lands.</summary>
public sealed class Level64Statue : SceneComponent
{
    public Level64Controller controller = null!;
    public SpriteRenderer figure = null!;
    public SceneObject star = null!;

    /// <summary>Gives it its face and hides it until its turn.</summary>
    public void Prepare(int id, bool hasStar)
    {
        figure.Sprite = controller.figureSprites[id];
        star.Active = hasStar;
        Object.Active = false;
    }
}
