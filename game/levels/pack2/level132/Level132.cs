namespace Tamsel;

/// <summary>Noon without a sun. Nothing on the beach helps: the sun lies on the stage map, see <see cref="Level132MapSun"/>.</summary>
public sealed class Level132 : Level
{
    public SceneObject completeImage = null!;

    private const int Headline = 98;

    public void SetComplete()
    {
        if (!IsFinished)
        {
            UIManager.Instance?.mapBadge.Active = false;
            completeImage.Active = true;
            CompleteSpecial(Headline);
        }
    }
}
