using Platform.Scene;

namespace Tamsel;

/// <summary>Offers one of the two hints, and begins to pulse when the player has been stuck for a while.</summary>
public sealed class HintButton : SceneComponent
{
    public int id = 1;

    public void StopBlink()
    {
    }
}
