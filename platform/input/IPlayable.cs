namespace Platform.Input;

/// <summary>What can be won or lost. Play-throughs ask the first one in the world; a scene without one takes every touch and stays open.</summary>
public interface IPlayable
{
    /// <summary>Whether touches do anything now.</summary>
    bool TakesInput { get; }

    Outcome Outcome { get; }

    /// <summary>Hides the star, whatever the player has reached. Called before the first frame.</summary>
    void HideStar();
}
