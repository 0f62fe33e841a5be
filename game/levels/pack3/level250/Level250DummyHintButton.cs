namespace Tamsel;

/// <summary>The ghost's own hint button, in the place of the header's video button.</summary>
public sealed class Level250DummyHintButton : SceneComponent
{
    public CanvasGroup cg = null!;

    public void Show() => UpdateView(isShown: true);

    public void Hide() => UpdateView(isShown: false);

    private void UpdateView(bool isShown) => (cg.Alpha, cg.Interactable, cg.BlocksTouches) = (isShown ? 1 : 0, isShown, isShown);
}
