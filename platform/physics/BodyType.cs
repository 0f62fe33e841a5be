namespace Platform.Physics;

/// <summary>What moves a body.</summary>
public enum BodyType
{
    /// <summary>Gravity, forces and whatever pushes it.</summary>
    Dynamic,

    /// <summary>Code, clips and its own speed alone. It pushes others aside.</summary>
    Kinematic,

    /// <summary>Code and clips.</summary>
    Static,
}
