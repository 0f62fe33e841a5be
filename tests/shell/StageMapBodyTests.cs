/*
 * Scrolls a map body that stands alone in a scene written inline, with no StageMap popup around
 * it, then hides it; both have to work without the popup.
 */
using System.Numerics;
using Platform.UI;
using Tamsel;
using Xunit;

namespace Tests;

public class StageMapBodyTests
{
    [Fact]
    public void A_map_scrolls_without_a_popup_around_it()
    {
        using Files files = new(("Map.scene", """<object><Canvas/><BareMap/><ScrollView content="#Ground"/><object name="Ground" size="720 3000"/></object>"""));
        BareMap map = files.Open("Map").Get<BareMap>()!;
        files.World.Device.Stick = Vector2.UnitY;
        files.World.Frame();
        files.World.Frame();
        map.HideMap();
        Assert.True(map.Get<ScrollView>()!.Speed.Y < 0);
    }

    public sealed class BareMap : StageMapBody;
}
