namespace Platform.Input;

/// <summary>How a scene can end.</summary>
public enum Outcome
{
    /// <summary>Nothing is decided.</summary>
    Open,
    Won,
    Lost,

    /// <summary>The hidden star was found.</summary>
    Star,

    /// <summary>The hidden coin or fairy was taken. The level goes on.</summary>
    Found,
}
