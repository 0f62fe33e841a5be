using Platform.Motion;
using Xunit;

namespace Tests;

/// <summary>Which two fingers open the chest of level 24, which is 4 wide and 4 high and stands around the origin.</summary>
public sealed class Level24Tests
{
    [Theory]
    [InlineData("1 down 0 -1, 2 down 0 1, 2 to 0 3.9, 2 to 0 4.1", true)]
    [InlineData("1 down 0 -1 and 2 down 0 1, 1 to 0 -3 and 2 to 2 3", true)]
    [InlineData("1 down 0 -1, 2 down 0 1, 2 to 0 3.9, wait 9", false)] // not far enough
    [InlineData("1 down 0 -1, 2 down 0 1, 1 to -3 0 and 2 to 3 2", false)] // too flat
    [InlineData("1 down 0 1, 2 down 0 -1, 1 to 0 5 and 2 to 0 -5", false)] // the second one goes down
    [InlineData("1 down 0 -1, 2 down 0 3, 2 to 0 1, 2 to 0 6", false)] // it was not on the chest
    [InlineData("1 down 0 -1, 2 down 0 3, 2 up, 2 down 0 1, 2 to 0 6", true)]
    [InlineData("lock, 1 down 0 -1, 2 down 0 1, 2 to 0 6", false)] // such as while a dialog is open
    public void Two_fingers_on_the_chest_open_it_upwards(string fingers, bool isOpened)
    {
        using Stage stage = new("""
            <object name="Chest"><BoxCollider size="4 4"/><Level24Treasure interaction="Drag"/><SimpleAnimationController/><ClipPlayer><clip name="Open"><key at="9"/></clip></ClipPlayer></object>
            """);
        stage.Play(fingers);
        Assert.Equal(isOpened ? "Open" : null, stage.Get<ClipPlayer>().Playing);
    }
}
