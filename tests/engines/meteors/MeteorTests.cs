using System.Numerics;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class MeteorTests
{
    /// <summary>A meteor a second falls for 1.5 s from 0 9 to 0 0. Told is what there is after 2.75 s: those in the air, and the explosions.</summary>
    [Theory]
    [InlineData("", "", 1, 1)]
    [InlineData("""IsBurst="true" burstNum="5" """, "", 1, 6)]
    [InlineData("", "push", 1, 0)] // it ends outside its box
    [InlineData("""IsBurst="true" burstNum="1" """, "pause", 0, 1)] // who is in the air flies on
    [InlineData("", "end", 0, 0)]
    [InlineData("""ForcePlaying="true" """, "end", 1, 1)]
    public void Meteors_come_in_turn_and_explode_in_their_box(string fields, string deed, int flying, int exploded)
    {
        using Stage stage = new($"""
            <MeteoController meteoTemplate="#Meteor" meteoStartRange="#Sky" meteoTargetRange="#Aim"
                meteoTimeRange="1.5 1.5" meteoInterval="1 1" meteoScale="2 2" {fields}/>
            <object name="Sky" at="0 9"><BoxCollider size="0.1 0.1"/></object>
            <object name="Aim"><BoxCollider size="0.1 0.1"/></object>
            <object name="Ground"><BoxCollider size="20 4"/></object>
            <object name="Bang" hidden="true"><LineSnapPoint/></object>
            <object name="Meteor" hidden="true"><Meteo2 trail="#Meteor" explosionTemplate="#Bang" targetRect="#Ground"/><TrailRenderer/></object>
            """);
        MeteoController shower = stage.Get<MeteoController>();
        (shower.force, shower.IsPausing, stage.Level.IsFailed) = (new Vector3(0, deed == "push" ? 3 : 0, 0), deed == "pause", deed == "end");
        stage.Run(165);
        Assert.Equal((flying, exploded), (stage.World.FindAll<Meteo2>().Count, stage.World.FindAll<LineSnapPoint>().Count));
    }
}
