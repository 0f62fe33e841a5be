namespace Tamsel;

/// <summary>Patrick, whose bow shoots a star while he holds the orb.</summary>
public sealed class Level329Patrick : Level329Helper
{
}
