using Platform.Scene;

namespace Tamsel;

/// <summary>Tells that the level hides a star, helps to find it, and shows when it is found.</summary>
public sealed class StarPanel : SceneComponent
{
    public void UpdateView()
    {
    }
}
