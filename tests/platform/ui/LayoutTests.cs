/*
 * Checks the layouts that put children in order, and the ScrollView. The tests open a scene, let
 * frames pass so that the layout does its work, and compare positions. For the list, a finger and
 * a wheel are played through the world's Device, one step a frame.
 */
using System.Numerics;
using Platform.Scene;
using Platform.UI;
using Xunit;

namespace Tests;

public sealed class LayoutTests
{
    /// <summary>
    /// The hidden child must take neither room nor spacing. The others are 20, 40 and 20 wide.
    /// </summary>
    private const string Three = "<object size='20 10'/><object size='40 30'/><object hidden='true' size='9 9'/><object size='20 10'/>";

    /// <summary>The middles of all things, from the upper left corner of a group of 200 by 100.</summary>
    [Theory]
    [InlineData("<HorizontalLayout spacing='5'/>", "10 5, 45 15, 80 5")]
    [InlineData("<HorizontalLayout spacing='5' align='Center'/>", "65 50, 100 50, 135 50")]
    [InlineData("<VerticalLayout padding='10 0 3 0' align='TopLeft'/>", "20 8, 30 28, 20 48")]
    [InlineData("<VerticalLayout spacing='5' align='BottomRight'/>", "190 45, 180 70, 190 95")]
    [InlineData("<GridLayout cellSize='90 40' spacing='10 10'/>", "45 20, 145 20, 45 70")]
    [InlineData("<GridLayout cellSize='90 40' columns='1' fit='true'/>", "45 20, 45 60, 45 100")]
    public void Things_are_put_in_order(string layout, string expected)
    {
        using Files files = new(("Screen.scene", $"<object><object><Canvas/><object name='Group' size='200 100'>{layout}{Three}</object></object></object>"));
        SceneObject group = files.Open("Screen").FindBelow("Group")!;
        // Centred with a spacing of 5, the row is 20 + 5 + 40 + 5 + 20 = 90 wide and starts at
        // (200 - 90) / 2 = 55, so the first middle is at 65. In the grid two cells take 90 + 10 +
        // 90 = 190 of 200, and the third goes to the next row.
        files.World.Frame();
        // Read after the frame, because a layout with fit may have changed the size of the group.
        Vector2 corner = new(group.Transform.Area.Box.Min.X, group.Transform.Area.Box.Max.Y);
        Assert.Equal(expected, string.Join(", ", group.Children.Where(child => child.Active).Select(child =>
        {
            Vector3 place = group.Transform.ToLocal(child.Transform.Position);
            // Heights in the world grow upwards, but the expected ones count down from the upper
            // corner.
            return $"{place.X - corner.X:0} {corner.Y - place.Y:0}";
        })));
    }

    [Fact]
    public void A_text_beside_a_picture_takes_the_room_of_its_letters()
    {
        using Files files = new(("Screen.scene", """
            <object><object><Canvas/><object name="Price" size="200 40"><HorizontalLayout align="Center"/>
              <object size="30 30"/><object name="Number"><Label text="5"/></object>
            </object></object></object>
            """));
        SceneObject price = files.Open("Screen").FindBelow("Price")!;
        files.World.Frame();
        float narrow = price.Children[0].Transform.Position.X;
        price.Children[1].Get<Label>()!.Text = "500";
        files.World.Frame();
        // Two more digits widen the centred row by about 30, and half of that moves the picture to
        // the left.
        Assert.Equal(15, narrow - price.Children[0].Transform.Position.X, 2.0);
    }

    /// <summary>A list of 1000 pixels in a window of 400.</summary>
    [Fact]
    public void A_list_follows_the_finger_glides_on_springs_back_and_listens_to_the_wheel()
    {
        using Files files = new(("Screen.scene", """
            <object><object><Canvas/>
              <object name="View" size="300 400"><ScrollView content="#List"/><object name="List" size="300 1000" pivot="Top" anchor="Top"/></object>
            </object></object>
            """));
        Transform list = files.Open("Screen").FindBelow("List")!.Transform;
        // Presses at the first height, moves to the others and lets go at the last, with a frame
        // after each step. The window reaches from 440 to 840 on the screen, so these heights lie
        // inside it.
        void Drag(params float[] heights)
        {
            files.World.Device.Press(0, new Vector2(360, heights[0]));
            files.World.Frame();
            foreach (float height in heights[1..])
            {
                files.World.Device.Move(0, new Vector2(360, height));
                files.World.Frame();
            }

            files.World.Device.Release(0, new Vector2(360, heights[^1]));
            files.World.Frame();
        }

        // Waits 200 frames, so that gliding and springing are over, and tells how far the list has
        // moved.
        float Rest()
        {
            for (int frame = 0; frame < 200; frame++)
            {
                files.World.Frame();
            }

            return MathF.Round(list.LocalPosition.Y);
        }

        // The finger rests at 700 before it lets go, so the list has no speed left and stays at
        // 700 - 600 = 100.
        Drag(600, 650, 700, 700, 700, 700, 700, 700, 700, 700, 700, 700);
        Assert.Equal(100, list.LocalPosition.Y, 1.0);
        Drag(600, 620, 640);
        // This finger lets go while moving. It brings the list to 140 itself, and the rest is
        // gliding.
        Assert.InRange(Rest(), 250, 600);
        Drag(500, 790, 500, 790);
        // The list can move by 1000 - 400 = 600. The drag pulls it further, and it has to spring
        // back to that end.
        Assert.Equal(600, Rest());
        files.World.Device.Pointer = new Vector2(360, 640);
        files.World.Device.Mouse.TurnWheel(1, isTwist: false);
        // One notch of the wheel leads back by 120.
        Assert.Equal(480, Rest(), 5.0);
        // The wheel must not leave a finger behind on the device.
        Assert.Empty(files.World.Device.Touches);
    }
}
