namespace Tamsel;

/// <summary>Changes from the road to the hall of the inn. The music plays on, because the story does.</summary>
public sealed class Level206Controller : SceneComponent
{
    public SceneObject world = null!;
    public SceneObject room = null!;
    public FadeCanvas fade = null!;

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        yield return fade.CoFadeOut(0.5f);
        (world.Active, room.Active) = (false, true);
        yield return fade.CoFadeIn(0.5f);
        yield return 1f; // the guards fall before the banner comes
        GameController.Instance.level.CompleteWithNoSound();
    }
}
