namespace Tamsel;

/// <summary>A level whose hero needs all his friends: they are called together on the map, six companions to six places.</summary>
public interface IGathering
{
    /// <summary>Whose tale lies on which place; 0 while nobody is there.</summary>
    List<int> slotCharacterIds { get; }

    /// <summary>All places are taken, and the map is gone.</summary>
    void BackFromMap();
}
