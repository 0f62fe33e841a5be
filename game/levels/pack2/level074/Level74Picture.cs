namespace Tamsel;

/// <summary>The tall picture of the farm, which the player has scrolled by any amount when the rooster cries.</summary>
public sealed class Level74Picture : SceneComponent
{
    /// <summary>The seconds of the way back to the yard.</summary>
    public float scrollTime = 0.8f;

    public void ScrollBack()
    {
        Vector3 from = Transform.LocalPosition;
        StartRoutine(Tween.Over(scrollTime, done => Transform.LocalPosition = from * (1 - done)));
    }
}
