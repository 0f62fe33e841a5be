namespace Platform.Physics;

/// <summary>What a body cannot do although forces act on it.</summary>
public enum BodyFreeze
{
    Nothing,

    /// <summary>Heroes do not fall over.</summary>
    Turning,
    Everything,
}
