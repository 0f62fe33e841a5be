namespace Tamsel;

/// <summary>Sits on the header's map button, and tells when a finger comes over it.</summary>
public sealed class Level262MapDoor : SceneComponent, IPointerHandler
{
    public Action? OnEnter { get; set; }

    public void OnPointerEnter(PointerEvent touch) => OnEnter?.Invoke();
}
