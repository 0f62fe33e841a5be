/*
 * Checks how the camera and the controls adapt to screens of other shapes and to a safe area. The
 * camera test sets the screen before the fitter enters the world, because the fit is read straight
 * after that. The two panel tests open small scenes of their own and compare the scale or the size
 * that results.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Scene;
using Quorvik.Module;
using Quorvik.UI;
using Xunit;

namespace Tests;

public sealed class ScreenFitTests : IDisposable
{
    private readonly Files files = new();

    private World World => files.World;

    public void Dispose() => files.Dispose();

    [Theory]
    [InlineData(1080, 1920, 6.4, 1, 1, 0)]
    [InlineData(1080, 2400, 8, 1.25, 1, 0.4)]
    [InlineData(1536, 2048, 6.4, 1, 0.75, 0)]
    public void The_camera_sees_the_whole_design(float width, float height, float size, float scale, float view, float up)
    {
        World.ScreenSize = new Vector2(width, height);
        // The safe area is given as two corners in fractions of the screen. Only the 1080 by 2400
        // screen loses its top 5 %.
        World.Device.SafeArea = new Box(Vector2.Zero, new Vector2(1, height > 2000 && width < 1100 ? 0.95f : 1));
        SceneObject eye = new("Camera");
        Camera camera = eye.Add<Camera>();
        OrthoCameraAspectFitter fitter = eye.Add<OrthoCameraAspectFitter>();
        (fitter.setViewportRect, fitter.isPostionAdjustToSafeArea) = (true, true);
        World.Add(eye);
        // The design is 7.2 by 12.8 units, half of its height being 6.4. At 1080 by 2400 a width
        // of 7.2 needs a height of 16, so the size is 8 and the scale 8 / 6.4 = 1.25.
        Assert.Equal((size, size, scale), (camera.Size, fitter.DefaultOrthoGraphicSize, fitter.OrthoScale));
        // On the wider screen the view narrows to 0.5625 / 0.75 = 0.75, with equal bars at both
        // sides.
        Assert.Equal(new Vector4((1 - view) / 2, 0, view, 1), camera.View);
        // 5 % of 16 units is 0.8, and the camera moves up by half of that.
        Assert.Equal(up, eye.Transform.Position.Y, 1e-5f);
    }

    [Theory]
    [InlineData(600, false, 1)]
    [InlineData(1368, false, 0.5)]
    [InlineData(1368, true, 1)]
    public void A_wide_control_shrinks_to_the_screen(float width, bool alone, float expected)
    {
        using Files files = new(("Screen.scene", $"""
            <object><object><Canvas/><object name="Panel" size="300 10"><UIAspectFitter ignoreChildren="{alone}"/>
              <object size="{width} 10"/><object size="5000 10" hidden="true"/></object></object></object>
            """));
        SceneObject panel = files.Open("Screen").FindBelow("Panel")!;
        // The local files hide the field here, so the frame must run in their world. A child 1368
        // wide shrinks by half to 684, which is 95 % of the 720 available; the hidden one of 5000
        // does not count.
        files.World.Frame();
        Assert.Equal(expected, panel.Transform.LocalScale.X, 1e-5f);
    }

    [Fact]
    public void A_panel_keeps_off_the_notch()
    {
        using Files files = new(("Screen.scene", """<object><object><Canvas/><object name="Panel" anchor="Fill"><SetCanvasBounds/></object></object></object>"""));
        files.World.Device.SafeArea = new Box(new Vector2(0, 0.25f), new Vector2(1, 0.75f));
        SceneObject panel = files.Open("Screen").FindBelow("Panel")!;
        // Half of the height of 1280 is left between 0.25 and 0.75.
        Assert.Equal(new Vector2(720, 640), panel.Transform.Area.Size);
        panel.Get<SetCanvasBounds>()!.RemoveSafeArea();
        Assert.Equal(new Vector2(720, 1280), panel.Transform.Area.Size);
    }
}
