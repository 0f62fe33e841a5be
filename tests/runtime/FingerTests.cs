/*
 * Checks what happens when several fingers touch the screen at once: dragging, tapping, petting,
 * and following a finger. Each row is a little script for Stage.Play, in which a comma separates
 * steps and the word and joins fingers into one step. Locking, unlocking and winning in the middle
 * of a gesture are part of the scripts. Afterwards the tests compare places, lamps, or the list of
 * what was felt.
 */
using Xunit;

namespace Tests;

/// <summary>Several fingers at once.</summary>
public sealed class FingerTests
{
    /// <summary>A and B are dragged and light up when they are put down. T is tapped, and lies left of a button that covers C.</summary>
    [Theory]
    [InlineData("1 down -4 0 and 2 down 4 0, 1 to -4 3 and 2 to 2 -1, 1 up and 2 up", "A -4 3, B 2 -1", "A B")]
    [InlineData("1 down -4.2 0.1, 2 down -3.8 0, 2 to 0 0, 1 to -3.2 1.1, 2 up", "A -3 1, B 4 0", "")]
    [InlineData("1 down -4 0, 2 down 0 0, 2 to 0 3, 2 up", "A -4 0, B 4 0", "T")]
    [InlineData("1 down -2 0, 1 to -4 0, 1 to -4 3, 1 up", "A -4 0, B 4 0", "")]
    [InlineData("1 down -4 0, 1 to -4 1, lock, 1 to -4 2, unlock, 1 to -4 3, 1 up", "A -4 1, B 4 0", "")]
    [InlineData("1 down -4 0, 1 to -4 1, lock, 1 up, unlock, 1 down -4 1, 1 to -4 3", "A -4 3, B 4 0", "")]
    [InlineData("win, unlock, 1 down -4 0, 1 to -4 3, 1 up", "A -4 0, B 4 0", "")]
    [InlineData("1 down 0 -5, 1 to 0 0, 1 up", "A -4 0, B 4 0", "")]
    public void Each_finger_drags_a_thing_of_its_own(string play, string expected, string lit)
    {
        using Stage stage = new("""
            <object name="A" at="-4 0"><SpriteRenderer/><DragAndDropUnit interaction="Drag"/><ActionTrigger actions="#LampA"/></object>
            <object name="B" at="4 0"><SpriteRenderer/><DragAndDropUnit interaction="Drag"/><ActionTrigger actions="#LampB"/></object>
            <object name="T"><SpriteRenderer/><Unit interaction="Touch"/><ActionTrigger actions="#LampT"/></object>
            <object name="C" at="0 -5"><SpriteRenderer/><Unit interaction="Touch"/><ActionTrigger actions="#LampC"/></object>
            <object name="LampA" hidden="true"><Unit/></object><object name="LampB" hidden="true"><Unit/></object>
            <object name="LampT" hidden="true"><Unit/></object><object name="LampC" hidden="true"><Unit/></object>
            <object name="Screen"><Canvas world="true"/><object name="Button" at="0 -250" size="50 50"><Button/></object></object>
            """, "<MultiTouchLevel/>");
        stage.Play(play);
        // A thing keeps the spot where it was gripped: a finger going from -4.2 0.1 to -3.2 1.1
        // takes A from -4 0 to -3 1. A second finger on the same thing changes nothing. A lock
        // drops the thing where it is, and unlocking does not pick it up again without a new
        // press.
        Assert.Equal(expected, stage.PlacesOf("A", "B"));
        // A lamp shows that the action was set off. A drag that was broken off by a lock lights
        // none.
        Assert.Equal(lit, string.Join(' ', "ABTC".Where(lamp => stage[$"Lamp{lamp}"].Active)));
    }

    [Theory]
    [InlineData("1 down 0 0, 1 to 5 5, 1 up", "1 down, begins with 1, 1 up, ends")]
    [InlineData("1 down 3 0, 1 to 0 0, 1 up", "")]
    [InlineData("1 down 0 0, 2 down 0.2 0, 1 up, 2 up", "1 down, begins with 1, 2 down, 1 up, 2 up, ends")]
    [InlineData("1 down 0 0 and 2 down 0.2 0, 1 up and 2 up", "1 down, 2 down, begins with 1, 1 up, 2 up, ends")]
    [InlineData("1 down 0 0, lock, 1 to 0 0, unlock, 1 to 0 0, 1 up, 1 down 0 0", "1 down, begins with 1, ends, 1 down, begins with 1")]
    public void A_thing_feels_its_fingers_until_they_are_lifted(string play, string expected)
    {
        using Stage stage = new("""<object name="Pet"><SpriteRenderer/><Petted/></object>""");
        stage.Play(play);
        // Only a press on the thing itself counts, not sliding onto it, but sliding away does not
        // end it. It ends with the last finger or with a lock, and after a lock only a new press
        // begins again.
        Assert.Equal(expected, string.Join(", ", stage.Get<Petted>().Heard));
    }

    /// <summary>The screen ends at 7.2, the yard at 2. The thing is one unit wide.</summary>
    [Theory]
    [InlineData("", "1 down 0.2 0, 1 to 3.2 1", "Cloud 3 1")]
    [InlineData("", "1 down 0.2 0, 1 to 20 1", "Cloud 6.7 1")]
    [InlineData("restrictionArea='#Yard'", "1 down 0 0, 1 to 20 -20", "Cloud 1.5 -1.5")]
    [InlineData("", "1 down 0.4 0, 2 down -0.4 0, 2 to 5 5, 1 to 1.4 0", "Cloud 1 0")]
    [InlineData("", "1 down 0.4 0, 2 down -0.4 0, 1 up, 2 to 2.4 0", "Cloud 2 0")]
    public void A_thing_follows_its_first_finger(string cloud, string play, string expected)
    {
        using Stage stage = new($"""
            <object name="Cloud"><SpriteRenderer/><MultiTouchDraggingUnit {cloud}/></object>
            <object name="Yard"><BoxCollider size="4 4"/></object>
            """);
        stage.Play(play);
        // The edge holds the border of the thing, not its middle: 7.2 - 0.5 = 6.7 on the screen
        // and 2 - 0.5 = 1.5 in the yard. When the first finger is lifted the second takes over
        // with the grip of the first, so 2.4 - 0.4 = 2.
        Assert.Equal(expected, stage.PlacesOf("Cloud"));
    }
}
