using Tamsel;

namespace Tests;

/// <summary>A level that calls companions together on the map.</summary>
public sealed class Gathering : Level, IGathering
{
    public List<int> slotCharacterIds { get; } = [0, 0, 0, 0, 0, 0];

    public bool IsBack { get; private set; }

    public void BackFromMap() => IsBack = true;
}
