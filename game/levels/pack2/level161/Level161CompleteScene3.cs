namespace Tamsel;

/// <summary>The third closing scene, which lasts as long as its timeline.</summary>
public sealed class Level161CompleteScene3 : SceneComponent
{
    public Timeline director = null!;

    public IEnumerator CoPlay() => GameController.Instance.CoPlayDirector(director, null);
}
