/*
 * Checks how the view scrolls, glides and zooms, how a dragged picture keeps the screen covered,
 * and where walls are placed. Each test builds a stage from markup, moves fingers by script or
 * calls a controller directly, runs frames and compares the place or size of the camera or of the
 * things. The expected numbers follow from the screen's size in units and from the bounds named in
 * the markup.
 */
using System.Globalization;
using System.Numerics;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>Levels that are larger than the screen. It shows 14.4 by 25.6 units.</summary>
public sealed class ViewTests
{
    /// <summary>
    /// With these bounds the view can go (40 - 14.4) / 2 = 12.8 to either side and (30 - 25.6) / 2
    /// = 2.2 up or down.
    /// </summary>
    private const string Map = "IsScrollVertical='true' scrollBounds='#Map'";

    /// <summary>The map is 40 wide and 30 high. A finger that crosses the screen upwards moves the view by 20 units down, and to the side in the same measure.</summary>
    [Theory]
    [InlineData(Map, "1 down 0 0, 1 to 0 -1.28, 1 to 0 -1.28, 1 up", "0 1")]
    [InlineData(Map, "1 down 0 0, 1 to 0 12.8, 1 up, wait 1", "0 -2.2")]
    [InlineData(Map, "1 down 0 0, 1 to -7.2 0, wait 1", "5.62 0")]
    [InlineData(Map, "1 down 7 0, 1 to -7 0, wait 1, 1 up, 1 down 7 0, 1 to -7 0, wait 1", "12.8 0")]
    [InlineData("scrollBounds='#Map'", "1 down 0 0, 1 to -1.28 5, wait 1", "1 0")]
    [InlineData(Map, "lock, 1 down 0 0, 1 to 5 5, unlock, 1 to 7 7", "0 0")]
    [InlineData(Map, "win, 1 down 0 0, 1 to 5 5", "0 0")]
    [InlineData("IsScrollVertical='true' scrollBounds='#Strip'", "1 down 0 0, 1 to -5 0, wait 1", "2.8 0")]
    public void The_finger_drags_the_view_up_to_its_edges(string camera, string play, string expected)
    {
        using Stage stage = new($"""
            <object name="Map"><BoxCollider size="40 30"/></object>
            <object name="Strip" at="2.8 0"><BoxCollider size="14.4 40"/></object>
            <object name="View"><CameraScrollController IsScrollHorizontal="true" {camera}/>
              <TouchScrollController cameraScrollController="#View" scrollTarget="#Eye"/></object>
            <object name="Eye"/>
            """);
        // The view goes against the finger by 20 / 25.6 of its way: 1.28 down gives 1 up, and 7.2
        // to the left gives 5.625 to the right. Going 12.8 up would give -10, but the edge holds
        // it at -2.2. The strip is just as wide as the screen, so the view can only stand at its
        // middle, 2.8. A finger that was set down under a lock moves nothing after the unlock
        // either.
        stage.Play(play);
        stage.Run(1);
        Assert.Equal(expected, PlaceOf(stage.World.Camera.Transform));
    }

    [Fact]
    public void A_view_never_glides_along_an_axis_that_is_off()
    {
        using Stage stage = new("<object><CameraScrollController IsScrollVertical='true'/></object>");
        // Neither the start at -2 nor the goal at 5.4 may touch the horizontal place, as only the
        // vertical axis is on. The 40 frames outlast the half second of the glide.
        stage.Get<CameraScrollController>().Scroll(new Vector3(-2, 0, 0), new Vector3(5.4f, 9, 0), 0.5f, null);
        stage.Run(40);
        Assert.Equal("0 9", PlaceOf(stage.World.Camera.Transform));
    }

    [Fact]
    public void A_view_glides_and_then_obeys_again()
    {
        using Stage stage = new("""
            <object name="Map"><BoxCollider size="40 30"/></object>
            <object name="View"><CameraScrollController IsScrollHorizontal="true" scrollBounds="#Map"/><TouchScrollController cameraScrollController="#View" scrollTarget="#Eye"/></object>
            <object name="Eye"/>
            """);
        Transform eye = stage.World.Camera.Transform;
        stage.Get<TouchScrollController>().ScrollTo(new Vector3(10, 9, 0), 1);
        // After 29 frames the glide of 60 is expected at half its way, 5 of 10. The 9 upwards is
        // dropped, because the vertical axis is off.
        stage.Run(29);
        Assert.Equal("5 0", PlaceOf(eye));
        // A finger that drags during the glide must not disturb it, so the view still arrives at
        // 10.
        stage.Play("1 down 0 0, 1 to 5 0, 1 up, wait 60");
        Assert.Equal("10 0", PlaceOf(eye));
        // Once the glide is over the finger rules again, and 1.28 to the right takes the view back
        // by 1.
        stage.Play("1 down 0 0, 1 to 1.28 0, 1 up, wait 1");
        Assert.Equal("9 0", PlaceOf(eye));

        bool isThere = false;
        // A glide that takes no time is done before the call returns, callback included, and its
        // goal of 99 is held at the edge, 12.8.
        stage.Get<CameraScrollController>().Scroll(default, new Vector3(99, 0, 0), 0, () => isThere = true);
        Assert.Equal((true, "12.8 0"), (isThere, PlaceOf(eye)));
    }

    [Fact]
    public void A_view_that_is_taken_away_glides_no_further()
    {
        using Stage stage = new("""
            <object name="View"><CameraScrollController IsScrollHorizontal="true"/><TouchScrollController cameraScrollController="#View" scrollTarget="#Eye"/></object>
            <object name="Eye"/>
            """);
        stage.Get<TouchScrollController>().ScrollTo(new Vector3(10, 0, 0), 1);
        stage.Run(29);
        // Taken away halfway, the view stays at 5: neither the rest of the glide nor the later
        // drag may move it.
        stage.Get<CameraScrollController>().RemoveTarget();
        stage.Play("wait 60, 1 down 0 0, 1 to 5 0, 1 up, wait 1");
        Assert.Equal("5 0", PlaceOf(stage.World.Camera.Transform));
    }

    /// <summary>The fingers part from 2 to 6 units, which is 4 of 25.6.</summary>
    [Theory]
    [InlineData("orthoScaleFactor='20'", "9.675")]
    [InlineData("orthoScaleFactor='20' orthoSizeRange='11 30'", "11")]
    [InlineData("orthoScaleFactor='-200' orthoSizeRange='5 30'", "30")]
    [InlineData("orthoScaleFactor='-200' orthoSizeRange='5 30' maxBounds='#Map'", "15")]
    public void Two_fingers_zoom(string zoom, string expected)
    {
        using Stage stage = new($"""<object name="Map"><BoxCollider size="20 30"/></object><object name="Zoom"><PinchZoomController {zoom}/></object>""");
        stage.Play("1 down 0 -1 and 2 down 0 1, 1 to 0 -3 and 2 to 0 3");
        // The share 4 / 25.6 = 0.15625 times 20 is 3.125, and 12.8 - 3.125 = 9.675. The range
        // lifts this to 11. A factor of -200 would give 44.05, which the range holds at 30 and the
        // map, being 30 high, at 15.
        Assert.Equal(expected, $"{stage.World.Camera.Size:0.###}");
    }

    /// <summary>They meet at 3 2.</summary>
    [Fact]
    public void What_lies_between_the_fingers_stays_there()
    {
        using Stage stage = new("""<object name="Zoom"><PinchZoomController orthoScaleFactor="20" IsZoomOnPinchCenter="true"/></object>""");
        // Taken before the zoom, as the later comparison needs the old place on the screen.
        Vector2 middle = stage.World.Camera.WorldToScreen(new Vector3(3, 2, 0));
        stage.Play("1 down 3 1 and 2 down 3 3");
        for (int i = 0; i < 10; i++)
        {
            // The fingers move in pixels, evenly about the middle, since a place in the level
            // shifts on the screen while the view zooms. Their distance grows from 100 to 280
            // pixels over the ten frames.
            stage.World.Device.Move(1, middle - new Vector2(0, 50 + (10 * i)));
            stage.World.Device.Move(2, middle + new Vector2(0, 50 + (10 * i)));
            stage.Run(1);
        }

        // Shows that the view has zoomed at all. Without it the next check would also hold for a
        // view that never changed.
        Assert.True(stage.World.Camera.Size < 11);
        Assert.True(Vector2.Distance(middle, stage.World.Camera.WorldToScreen(new Vector3(3, 2, 0))) < 1);
    }

    /// <summary>The picture is 20 wide and 30 high, and its middle lies 1 beside its place.</summary>
    [Theory]
    [InlineData("size='20 30' offset='1 0'", "1.5 1", "1.5 1")]
    [InlineData("size='20 30' offset='1 0'", "6 6", "1.8 2.2")]
    [InlineData("size='20 30' offset='1 0'", "-6 -6", "-3.8 -2.2")]
    public void A_dragged_picture_covers_the_screen(string picture, string finger, string expected)
    {
        using Stage stage = new($"""<object name="Picture"><BoxCollider {picture}/><ObjectScrollController interaction="Drag" target="#Picture" scrollBounds="#Picture"/></object>""");
        // The picture has (20 - 14.4) / 2 = 2.8 to spare on either side and 2.2 above and below.
        // As its middle lies 1 to the right, its place may go from -3.8 to 1.8, while 1.5 1 lies
        // within and is kept.
        stage.Play($"1 down 0 0, 1 to {finger}, 1 up");
        Assert.Equal("Picture " + expected, stage.PlacesOf("Picture"));
    }

    [Fact]
    public void Walls_stand_beside_any_screen()
    {
        using Stage stage = new("""
            <object name="Room"><WallController WallL="#L" WallR="#R"/><object name="L" scale="2" at="0 5"><SpriteRenderer/></object><object name="R" scale="4"><SpriteRenderer/></object></object>
            """);
        // The screen ends 7.2 from the middle. The left wall is 2 wide and stands 1 further out,
        // the right one is 4 wide and stands 2 further out, so their inner edges meet the
        // screen's. The heights stay as they were.
        Assert.Equal("L -8.2 5, R 9.2 0", stage.PlacesOf("L", "R"));
    }

    /// <summary>
    /// Adding 0.0 turns a negative zero into a plain one, so that "-0" is never written. Halves are
    /// rounded to the even digit, which makes 5.625 into 5.62.
    /// </summary>
    private static string PlaceOf(Transform thing) =>
        string.Create(CultureInfo.InvariantCulture, $"{Math.Round(thing.Position.X, 2) + 0.0} {Math.Round(thing.Position.Y, 2) + 0.0}");
}
