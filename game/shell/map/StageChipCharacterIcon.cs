namespace Tamsel;

/// <summary>Somebody whom the player will meet. Until his stage is open, only his shadow stands on the map.</summary>
public sealed class StageChipCharacterIcon : SceneComponent
{
    public SceneObject mask = null!;
    public int stage;

    /// <param name="figure">His picture, which also gives the shadow its shape.</param>
    /// <param name="stage">From where on he is seen.</param>
    public void Init(Sprite figure, int stage)
    {
        this.stage = stage;
        Object.GetAllBelow<Image>(hiddenToo: true).ForEach(image => image.Sprite = figure);
    }

    protected override void StartStep() => mask.Active = !User.Instance.IsUnlocked(stage);
}
