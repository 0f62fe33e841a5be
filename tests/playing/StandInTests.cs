using System.Numerics;
using Platform.Draw;
using Platform.Input;
using Platform.Scene;
using Quorvik.UI;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>What keys and mouse do in place of a phone, in the real game.</summary>
public sealed class StandInTests
{
    private readonly World world = RealGame.Open("Level5");
    private readonly Lean lean;

    public StandInTests()
    {
        // Run steps lean together with the world, so lean has to exist before the first Run.
        lean = new Lean(world);
        Run(60);
    }

    private Device Device => world.Device;

    private Vector2 Stand => world.Camera.WorldToScreen(new Vector3(1, -7.6f, 0));

    private bool IsPanelOpen => world.Find<Lv5Stand>() is not null;

    [Theory]
    [InlineData(Hand.KeyTilt, 0, false, -4)]
    [InlineData(-Hand.KeyTilt, 0, false, 4)]
    [InlineData(Hand.KeyTilt, 0.3f, false, -4)] // no stick is pushed exactly sideways
    [InlineData(Hand.KeyTilt, 1, false, -176)]
    [InlineData(0, 0, true, 1)]
    public void The_picture_moves_with_the_keys_and_a_click_hits_what_is_seen_under_it(float tilt, float turn, bool isShaking, int degrees)
    {
        (Device.Hand.Tilt, Device.Hand.Turn, Device.Hand.IsShaking) = (tilt, turn, isShaking);
        Run(40);
        // Atan2 answers between -180 and 180. Upside down with the key held, the picture stands at
        // 180 + 4 = 184 degrees, which is told as -176.
        Assert.Equal(degrees, float.RadiansToDegrees(MathF.Atan2(lean.Place.M12, lean.Place.M11)), 0.5);

        // Place carries the stand to where it is seen, and Point has to undo exactly that. The
        // click below then uses the pixel Point gave back, as the game knows no turned picture.
        Vector2 pixel = lean.Point(Vector2.Transform(Stand, lean.Place), isHeld: false);
        Assert.InRange(Vector2.Distance(Stand, pixel), 0, 0.1f);
        Click(pixel);
        Assert.True(IsPanelOpen);

        (Device.Hand.Tilt, Device.Hand.Turn, Device.Hand.IsShaking) = (0, 0, false);
        Run(40);
        Assert.True(lean.Place.IsIdentity);
    }

    [Fact]
    public void A_held_finger_is_turned_over_with_the_picture_and_finds_back_to_a_moving_pointer()
    {
        lean.Point(Stand, isHeld: false);
        Device.Hand.Turn = 1;
        Run(40);
        // The pointer has moved by one pixel while held, yet the finger stays within 3 pixels of
        // the stand instead of jumping to the other side of the turned picture.
        Assert.InRange(Vector2.Distance(Stand, lean.Point(Stand + Vector2.UnitX, isHeld: true)), 0, 3);
        Assert.True(lean.IsCarryingFinger);

        // A half turn about the middle leaves the middle where it is, so pointer and finger can
        // meet there and the carrying ends.
        Vector2 middle = world.ScreenSize / 2;
        Assert.InRange(Vector2.Distance(middle, lean.Point(middle, isHeld: true)), 0, 0.1f);
        Assert.False(lean.IsCarryingFinger);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_dialog_or_the_map_stands_upright_and_has_no_kept_fingers_on_it(bool isMap)
    {
        Device.Hand.Turn = 1;
        Keep();
        Assert.Equal(2, Device.Touches.Count);

        (isMap ? () => UIManager.Instance!.ShowMap(isShowCloseButton: true) : (Action)(() => MessagePopup.Create(90012, new()).Show()))();
        Run(40);
        Assert.Empty(Device.Touches);
        Assert.True(lean.Place.IsIdentity);
        // A new right press must leave no finger either while the dialog or map is open.
        Device.Mouse.PressRight(Stand);
        Run(2);
        Assert.Empty(Device.Touches);

        Popup.CloseAll();
        Run(60);
        Keep();
        Assert.Equal(2, Device.Touches.Count);

        void Keep()
        {
            // The left click and the right press each leave one finger behind, hence the two
            // touches expected after Keep.
            Device.Mouse.KeepsFingers = true;
            Click(new Vector2(700, 1000));
            Device.Mouse.PressRight(new Vector2(700, 900));
            Device.Mouse.ReleaseRight();
            Run(40);
        }
    }

    [Fact]
    public void Escape_closes_a_panel_before_it_asks_to_leave()
    {
        Click(Stand);
        Assert.True(IsPanelOpen);
        Back();
        Assert.Equal((false, 0), (IsPanelOpen, Popup.NumActive));
        Back();
        Assert.Equal(1, Popup.NumActive);
    }

    [Theory]
    [InlineData(2520, 1080)]
    [InlineData(1280, 960)]
    [InlineData(900, 900)]
    [InlineData(480, 1200)]
    public void The_playbill_hangs_inside_the_window_and_clear_of_the_stage(int width, int height)
    {
        World house = new(RealGame.Content) { ScreenSize = new(width, height) };
        Proscenium frame = house.Add(RealGame.Content.Load("Proscenium")).Get<Proscenium>()!;
        house.Run(1);
        SceneObject[] sheets = [.. frame.bills.Concat(frame.strips).Where(sheet => sheet.Active)];
        Assert.Equal(2, sheets.Length);
        foreach (Box sheet in sheets.Select(sheet => Painter.BoundsOf(sheet.GetAllBelow<SpriteRenderer>())!.Value))
        {
            // Lying beyond one edge of the stage is enough: a sheet above 12.8 may be as wide as
            // it likes.
            Assert.True(sheet.Min.X > 7.2f || sheet.Max.X < -7.2f || sheet.Min.Y > 12.8f || sheet.Max.Y < -12.8f);
            // Camera.Size is half the height seen. At 2520 by 1080 half the width is 2.33 times
            // that, and the farther side of the sheet must stay within it.
            Assert.InRange(MathF.Max(-sheet.Min.X, sheet.Max.X), 0, house.Camera.Size * width / height);
            Assert.InRange(MathF.Max(-sheet.Min.Y, sheet.Max.Y), 0, house.Camera.Size);
        }
    }

    private void Back()
    {
        Device.ReleaseBack();
        Run(60);
    }

    private void Click(Vector2 pixel)
    {
        Device.Mouse.Press(pixel);
        Device.Mouse.Release(pixel);
        Run(10);
    }

    private void Run(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            lean.Step();
            world.Run(1);
        }
    }
}
