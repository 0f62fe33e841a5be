using Quorvik.UI;

namespace Tamsel;

/// <summary>Closes the popup that it lies on.</summary>
public sealed class PopupCloser : SceneComponent
{
    public void Press() => Object.GetAbove<Popup>()!.Hide();
}
