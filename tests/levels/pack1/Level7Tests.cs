/*
 * Drags two guests to two seats and checks which seat the second one holds and where both end up.
 * A guest dropped near a free seat snaps to it, as from 0 0.3 to 0 0, and one dropped on a taken
 * seat goes back to where it came from.
 */
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class Level7Tests
{
    /// <summary>Ork sits on seat 0 2, and Troll has no seat yet.</summary>
    [Theory]
    [InlineData("-4 -8 to 0 0.3", "0 0", "Ork 0 3, Troll 0 0")]
    [InlineData("-4 -8 to 0 3.3", "-1 -1", "Ork 0 3, Troll -4 -8")]
    [InlineData("0 3 to 0.3 3", "-1 -1", "Ork 0 3, Troll -4 -8")]
    [InlineData("0 3 to 0 0, -4 -8 to 0 3", "0 2", "Ork 0 0, Troll 0 3")]
    [InlineData("-4 -8 to 0 0, 0 0 to 5 5", "-1 -1", "Ork 0 3, Troll -4 -8")]
    public void A_seat_takes_one_guest(string drags, string trollsSeat, string places)
    {
        using Stage stage = new("""
            <object name="Seats">
              <object name="Low"><Unit/><UnitActionLevel7 pos="0 0"/><BoxCollider/></object>
              <object name="High" at="0 3"><Unit/><UnitActionLevel7 pos="0 2"/><BoxCollider/></object>
            </object>
            <object name="Ork" at="3 -8"><SpriteRenderer/><Level7Unit interaction="Drag" IsBackToPosition="true"/><ActionTriggerOverlapMulti targetUnits="#Seats"/></object>
            <object name="Troll" use="#Ork" at="-4 -8"/>
            """);
        // Ork's way to the high seat is put before the drags of every case. Troll therefore gets
        // the place 0 3 only in the case that first moves Ork down to 0 0.
        foreach (string drag in $"3 -8 to 0 3, {drags}".Split(", "))
        {
            string[] ends = drag.Split(" to ");
            stage.Play($"1 down {ends[0]}, 1 to {ends[1]}, 1 up, wait 2");
        }

        // Reads -1 -1 while Troll has no seat, also after it has been dragged off one.
        Cell seat = stage["Troll"].Get<Level7Unit>()!.pos;
        Assert.Equal(trollsSeat, $"{seat.X} {seat.Y}");
        Assert.Equal(places, stage.PlacesOf("Ork", "Troll"));
    }
}
