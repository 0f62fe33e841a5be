using System.Collections;
using Tamsel;

namespace Tests;

/// <summary>Wins its level from the map.</summary>
public sealed class MapSun : MapDragUnit
{
    protected override IEnumerator CoComplete()
    {
        yield return null;
        GameController.Instance.level.Complete();
    }
}
