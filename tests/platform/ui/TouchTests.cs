/*
 * Checks which control a finger reaches and in which order it hears of it. Play opens a scene,
 * turns a text such as "down 360, up 360" into calls on the Device, one a frame, and returns what
 * Witness and Draggable wrote into the list that the World owns. The expected texts therefore fix
 * the order between different controls too.
 */
using System.Numerics;
using Platform.Scene;
using Platform.UI;
using Xunit;

namespace Tests;

public sealed class TouchTests
{
    /// <summary>
    /// A reaches from 310 to 410 and B from 390 to 490, so a finger at 400 touches both and one at
    /// 480 only B. Bag reaches from 210 to 510.
    /// </summary>
    private const string A = "<object name='A' size='100 100'><Witness/></object>";
    private const string B = "<object name='B' size='100 100' at='80 0'><Witness/></object>";
    private const string Bag = "<object name='Bag' size='300 300'><Draggable/>" + A + "</object>";
    /// <summary>
    /// The button calls Note of the Witness beside it by name.
    /// </summary>
    private const string Button = "<object name='A' size='100 100'><Witness/><Button click='Note(clicked)' press='Note(pressed)' release='Note(released)'/></object>";

    /// <summary>What a finger does, one step a frame, on a screen of 720 by 1280 with a canvas in its middle.</summary>
    [Theory]
    [InlineData(A, "down 360, up 360", "A in, A down, A up, A click, A out")]
    [InlineData(A, "down 360, to 480, up 480", "A in, A down, A out, A up")]
    [InlineData(A, "down 360, to 480, to 370, up 370", "A in, A down, A out, A in, A up, A click, A out")]
    [InlineData(A, "down 480, to 370, up 370", "A in, A out")]
    [InlineData(A + B, "down 400, up 400", "B in, B down, B up, B click, B out")]
    [InlineData("<object name='B' size='100 100' at='80 0' order='1'><Image/><Witness/></object>" + A, "down 400, up 400", "B in, B down, B up, B click, B out")]
    [InlineData("<object><Canvas order='1'/>" + A + "</object>" + B, "down 400, up 400", "A in, A down, A up, A click, A out")]
    [InlineData("<object anchor='Fill'><ScrollView/><object anchor='Fill'><Image/></object></object>" + A, "down 360, up 360", "A in, A down, A up, A click, A out")]
    [InlineData(A + "<object anchor='Fill'><Image/></object>", "down 360, up 360", "")]
    [InlineData(A + "<object anchor='Fill'><Image/><CanvasGroup blocksTouches='false'/></object>", "down 360, up 360", "A in, A down, A up, A click, A out")]
    [InlineData(A + B, "down 330, 2 down 440, up 330, 2 up 440", "A in, A down, B in, B down, A up, A click, A out, B up, B click, B out")]
    [InlineData(A, "down 360, 2 down 370, up 360, 2 up 370", "A in, A down, A up, A click, A out, A in, A out")]
    [InlineData(A, "down 360, hide A, to 361, up 360", "A in, A down, A out, A up")]
    [InlineData(A, "down 360, off, up 360, on, down 360, up 360", "A in, A down, A up, A out, A in, A down, A up, A click, A out")]
    [InlineData(Bag, "down 360, to 365, up 365", "A in, A down, A up, A click, A out")]
    [InlineData(Bag, "down 360, to 365, to 380, to 385, up 385", "A in, A down, A up, Bag begins, Bag moves 20 0, Bag moves 5 0, Bag ends 5 0, A out")]
    [InlineData(Bag, "down 360, to 380, hide Bag, to 390, up 390", "A in, A down, A up, Bag begins, Bag moves 20 0, A out, Bag ends 0 0")]
    public void Fingers_reach_the_control_in_front(string things, string steps, string expected) =>
        Assert.Equal(expected, Play(things, steps));

    [Theory]
    [InlineData(Button, "pressed, released, clicked")]
    [InlineData("<object><CanvasGroup interactable='false'/>" + Button + "</object>", "")]
    public void Buttons_call_methods_unless_they_are_switched_off(string things, string expected) =>
        Assert.Equal(expected, string.Join(", ", Play(things, "down 360, up 360").Split(", ").Where(note => note.EndsWith("ed")).Select(note => note[2..])));

    private static string Play(string things, string steps)
    {
        using Files files = new(("Screen.scene", $"<object><object><Canvas/>{things}</object></object>"));
        SceneObject scene = files.Open("Screen");
        // Fingers have to work while the time of the game stands still.
        files.World.TimeScale = 0;
        foreach (string step in steps.Split(", "))
        {
            string[] words = step.Split(' ');
            // A leading digit names the finger, as in "2 down 440", and the action is then the
            // second word. Without a digit it is finger 0.
            int finger = char.IsDigit(step[0]) ? step[0] - '0' : 0;
            // "hide A", "off" and "on" end with no number and do not use the place.
            Vector2 place = int.TryParse(words[^1], out int x) ? new Vector2(x, 640) : default;
            switch (words[finger > 0 ? 1 : 0])
            {
                case "down": files.World.Device.Press(finger, place); break;
                case "to": files.World.Device.Move(finger, place); break;
                case "up": files.World.Device.Release(finger, place); break;
                // Hidden before the frame runs, so that this same frame has to notice that the
                // control is gone.
                case "hide": scene.FindBelow(words[1])!.Active = false; break;
                // Takes "on" and "off".
                default: files.World.EventSystem.Enabled = step == "on"; break;
            }

            files.World.Frame();
        }

        // With no notes this is the empty text, which some cases expect.
        return string.Join(", ", files.World.Own<List<string>>());
    }
}
