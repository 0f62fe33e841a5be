/*
 * Checks where canvases put their controls and what the painter makes of pictures. Each test opens
 * a small scene written in the test and reads positions or pixels back. A canvas is bound to the
 * screen, where positions are pixels, or to a camera, or lies in the world. Where no frame runs
 * before the reading, a place has to be right as soon as it is asked for.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Scene;
using Platform.UI;
using SkiaSharp;
using Xunit;

namespace Tests;

public sealed class CanvasTests
{
    /// <summary>
    /// The red border of Plate is as wide as its slice, 20 on each side. The pivot of Dot lies 20
    /// below its top and 60 above its bottom.
    /// </summary>
    private const string Art = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400">
          <g id="Plate" data-pivot="100 100" data-slice="20 20 20 20">
            <rect width="200" height="200" fill="#FF0000"/><rect x="20" y="20" width="160" height="160" fill="#00FF00"/>
          </g>
          <g id="Dot" data-pivot="300 100"><rect x="280" y="80" width="40" height="80" fill="#0000FF"/></g>
        </svg>
        """;

    /// <summary>Places on the screen, in pixels from its lower left corner, for one that is 800 by 1280.</summary>
    [Theory]
    [InlineData("at='10 20'", 410, 660)]
    [InlineData("anchor='TopRight' at='-10 -20'", 790, 1260)]
    [InlineData("anchor='Fill' pivot='BottomLeft' at='5 5'", 5, 5)]
    [InlineData("size='100 50' pivot='Left' anchor='Left'", 0, 640)]
    public void A_control_is_placed_in_its_parent(string how, float x, float y)
    {
        using Files files = new(("Screen.scene", $"<object><object at='3 4'><object><Canvas/><object name='Control' {how}><object name='Inner' anchor='Bottom' at='0 7'/></object></object></object></object>"));
        files.World.ScreenSize = new Vector2(800, 1280);
        SceneObject control = files.Open("Screen").FindBelow("Control")!;
        // The at='3 4' further up must not count: 800 / 2 + 10 and 1280 / 2 + 20 give 410 and 660.
        Assert.Equal(new Vector3(x, y, 0), control.Transform.Position);
        control.Transform.Area.SizeDelta = new Vector2(100, 60);
        control.Transform.Area.Pivot = new Vector2(0, 0);
        Vector3 corner = control.Transform.Position;
        // The pivot is now the lower left corner, so the middle of the lower edge lies half a
        // width to its right.
        Assert.Equal(corner + new Vector3(control.Transform.Area.Size.X / 2, 7, 0), control.FindBelow("Inner")!.Transform.Position);
    }

    [Fact]
    public void Controls_follow_the_screen_or_the_camera_and_things_of_the_world_keep_their_size_among_them()
    {
        using Files files = new(("A.svg", Art), ("Thing.scene", "<object sprite='A/Dot'><object name='Hand' at='1 0'/></object>"), ("Screen.scene", """
            <object>
              <object name="Over"><Canvas/><object name="Corner" anchor="TopLeft"/><object use="Thing" at="0 100"/></object>
              <object name="Seen"><Canvas camera="#Eye"/><object name="Edge" anchor="Top"/></object>
              <object name="Sign" at="2 0"><Canvas world="true"/><object name="Text" at="25 0"/></object>
              <object name="Eye" at="1 1"><Camera size="6.4"/></object>
            </object>
            """));
        SceneObject scene = files.Open("Screen");
        Vector3 PlaceOf(string name) => Vector3.Round(scene.FindBelow(name)!.Transform.Position * 10) / 10;
        files.World.Frame();
        // On the screen a unit inside Thing takes 50 pixels, so Hand is at 360 + 50. Edge is at
        // the top of the camera's view, 1 + 6.4. On the canvas in the world 50 units make one, so
        // Text is at 2 + 25 / 50.
        Assert.Equal([new(0, 1280, 0), new(360 + 50, 740, 0), new(1, 7.4f, 0), new(2.5f, 0, 0)], [PlaceOf("Corner"), PlaceOf("Hand"), PlaceOf("Edge"), PlaceOf("Text")]);
        files.World.ScreenSize = new Vector2(720, 640);
        scene.FindBelow("Eye")!.Transform.LocalPosition = Vector3.Zero;
        files.World.Frame();
        // At 720 by 640 the canvas shrinks by half: the 100 above the middle become 50, which
        // gives 320 + 50, and the unit of Hand becomes 25 pixels.
        Assert.Equal([new(0, 640, 0), new(360 + 25, 370, 0), new(0, 6.4f, 0)], [PlaceOf("Corner"), PlaceOf("Hand"), PlaceOf("Edge")]);
    }

    /// <summary>A script that has given a canvas its camera asks for places in the same frame.</summary>
    [Fact]
    public void Controls_stand_before_a_new_camera_at_once()
    {
        using Files files = new(("Screen.scene", """<object at="0 2"><Camera/><object><Canvas/><object name="Edge" anchor="Top"/></object></object>"""));
        SceneObject scene = files.Open("Screen");
        scene.GetBelow<Canvas>()!.Camera = files.World.Camera;
        // No frame runs in between. The camera stands at 2 and sees 12.8 upwards when no size is
        // given.
        Assert.Equal(14.8f, scene.FindBelow("Edge")!.Transform.Position.Y, 0.01f);
    }

    /// <summary>What is seen at some places of a screen of 720 by 1280.</summary>
    [Theory]
    [InlineData("<object sprite='A/Plate' size='300 100'/>", "360 640 #00FF00, 215 640 #FF0000, 225 640 #00FF00, 360 685 #FF0000, 360 677 #00FF00, 360 695 #000000")]
    [InlineData("<object sprite='A/Dot' at='0 0'/>", "360 648 #0000FF, 360 652 #000000, 360 612 #0000FF")]
    [InlineData("<object sprite='A/Dot' size='200 80'><Image preserveAspect='true'/></object>", "360 678 #0000FF, 385 640 #000000")]
    [InlineData("<object sprite='A/Dot' size='200 80'><Image fillAmount='0.25'/></object>", "305 640 #0000FF, 315 640 #000000")]
    [InlineData("<object sprite='A/Dot' size='200 80'><Image fillAmount='0.25' fillOrigin='Round'/></object>", "370 650 #0000FF, 350 650 #000000, 370 630 #000000")]
    [InlineData("<object size='10 10'><Image color='#0000FF'/></object><object size='10 10'><Canvas order='-1'/><Image color='#FF0000'/></object>", "360 640 #0000FF")]
    public void Pictures_fill_their_rectangles(string things, string expected)
    {
        using Files files = new(("A.svg", Art), ("Screen.scene", $"<object><object><Canvas/>{things}</object><object sprite='A/Dot' order='9'/><object name='Eye'><Camera background='#000000' size='600'/></object></object>"));
        // A unit of the drawing takes half a pixel on this canvas. The border of Plate is
        // therefore 10 wide, from 210 to 220, so 215 is red and 225 green, and a Dot without a
        // size reaches from 610 to 650.
        files.Open("Screen");
        using SKBitmap picture = new(720, 1280);
        using SKCanvas canvas = new(picture);
        using Painter painter = new();
        painter.Draw(files.World, canvas);
        Assert.Equal(expected, string.Join(", ", expected.Split(", ").Select(point =>
        {
            int[] at = [.. point.Split(' ').Take(2).Select(int.Parse)];
            // Row 0 of the bitmap is its top, hence 1279 - y. Only a full alpha, the leading ff,
            // is cut off, so a translucent pixel does not match.
            return $"{at[0]} {at[1]} {picture.GetPixel(at[0], 1279 - at[1]).ToString().Replace("#ff", "#").ToUpperInvariant()}";
        })));
    }
}
