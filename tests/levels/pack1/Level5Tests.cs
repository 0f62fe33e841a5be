/*
 * Plays a series of presses on a box of three switches and a key by calling the handlers of
 * Lv5Stand directly. At the end the box must have closed, and the door's state and the digits of
 * the switches are compared as one text, such as "open, 101".
 */
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>
/// A wrong key clears the switches, so "0 1 key" ends as 000, while leaving by a press beside the
/// box keeps them, so "0 2 beside" ends as 101. Presses after the key count for nothing: "2 key 0
/// 2" still ends as 000.
/// </summary>
public sealed class Level5Tests
{
    /// <summary>The door wants the first switch on and the second off; the third is there for show. A number is a switch.</summary>
    [Theory]
    [InlineData("0 key", "open, 100")]
    [InlineData("0 2 key", "open, 101")]
    [InlineData("0 1 key", "shut, 000")]
    [InlineData("0 1 1 key 0 beside", "open, 100")]
    [InlineData("2 key 0 2", "shut, 000")]
    [InlineData("0 2 beside", "shut, 101")]
    [InlineData("1 key again 0 key", "open, 100")]
    public void The_key_opens_only_what_is_switched_right(string presses, string expected)
    {
        using Stage stage = new("""
            <object name="Door" hidden="true"><Unit/></object>
            <object name="Box" hidden="true"><Canvas/>
              <Lv5Stand Answer="true false" buttons="#Row" buttonKey="#Key"/><UnitActionHide id="1"/><ActionTrigger actions="#Door"/>
              <object name="Row"><object name="A"><Image/><ToggleButton/></object><object name="B" use="#A"/><object name="C" use="#A"/></object>
              <object name="Key"><Button/></object>
            </object>
            """);
        Lv5Stand box = stage.Get<Lv5Stand>();
        box.StartAction(0, null);
        foreach (string press in presses.Split(' '))
        {
            stage.Run(1);
            switch (press)
            {
                case "key": box.OnPressKeyButton(); break;
                case "beside": box.OnPressBackground(); break;
                // The box needs time to close before it is opened again.
                case "again": stage.Run(40); box.StartAction(0, null); break;
                // Takes the first character only, so a switch has to be one digit: '2' - '0' is 2.
                default: box.OnPressToggleButton(press[0] - '0'); break;
            }
        }

        stage.Run(40);
        Assert.False(box.Object.Active);
        Assert.Equal(expected, (stage["Door"].Active ? "open, " : "shut, ") + string.Concat(box.buttons.Select(button => button.IsOn ? '1' : '0')));
    }
}
