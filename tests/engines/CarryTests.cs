using System.Numerics;
using Tamsel;
using Xunit;

namespace Tests;

public class CarryTests
{
    private const string Ground = "-7 -1 7 0";
    private const string Pit = "-7 -1 1 0, 1 -7 7 -6";
    private const string Stair = Ground + ", 1 0 7 0.9, 2.5 0 7 1.8, 4 0 7 2.7";
    private const string Hang = "1 down 0 1, 1 to 0 3, wait 5, ";

    /// <summary>The hero is 1.6 wide and 3.2 high and stands at 0 0. A floor is "left bottom right top". Each row is played with the
    /// first finger and with the control for several.</summary>
    [Theory]
    [InlineData(Ground, "1 down 1 1, 1 to 4 1, wait 9", "0 0 right")] // a press beside him
    [InlineData(Ground, "1 down 0 1, 1 to -6 1, wait 9", "-6 0 left held")] // a jump of the finger is caught up
    [InlineData(Ground, "1 down 0 1, 1 to -0.08 1, wait 9", "-0.1 0 right held")]
    [InlineData(Ground, "1 down 0 1, 1 to 0 9, wait 30", "0 2.5 right held")]
    [InlineData(Ground, "1 down 0 1, 1 to 0 9, wait 9, 1 up, wait 15, 1 down 0 3, 1 to 0 9, wait 9", "0 2.5 right held")] // caught in the air
    [InlineData(Ground, "1 down 0 1, 1 to 3 -6, wait 30", "3 0 right held")] // pressed into the floor
    [InlineData(Ground + ", 3 0 3.05 9", "1 down 0 1, 1 to 7 1, wait 30", "2.2 0 right held")] // a thin wall
    [InlineData(Ground + ", 3 0 3.05 9", "1 down 0 1, 1 to 7 1, wait 30, 1 to 1 1, wait 9", "1 0 right held")]
    [InlineData(Ground + ", 3 0 7 1.6", "1 down 0 1, 1 to 6 1, wait 30", "2.2 0 right held")] // too high to step on
    [InlineData(Stair, "1 down 0 1, 1 to 6 1, wait 30", "6 2.7 right held")]
    [InlineData(Stair, "1 down 0 1, 1 to 6 1, wait 30, 1 to 4 1, wait 9, 1 to 3 1, wait 9, 1 to 1.5 1, wait 9, 1 to -1 1, wait 9", "-1 0 left held")]
    [InlineData(Stair, "1 down 0 1, 1 to 6 6, wait 30", "6 5 right held")] // without touching a step
    [InlineData(Ground + ", 2 3.5 7 9", "1 down 0 1, 1 to 0 2, wait 3, 1 to 5 2, wait 30", "5 0.3 right held")] // ducks under a lintel
    [InlineData(Ground + ", 0.4 3.5 7 4", "1 down 0 1, 1 to 0 3.4, wait 30", "-0.4 2.4 left held")] // round the end of a shelf
    [InlineData(Pit, "1 down 0 1, 1 to 4 1, wait 9, 1 to 4 0, wait 9", "4 -1 right held")]
    [InlineData(Pit, "1 down 0 1, 1 to 4 1, wait 9, 1 to 4 -0.4, wait 3, 1 to 6 1, 1 up, wait 90", "4 -6 right")] // sunk too deep
    [InlineData(Pit, "1 down 0 1, 1 to 4 1, wait 9, 1 to 4 -5, wait 3, 1 to 6 -5, wait 90", "6 -6 right held")] // and follows again
    [InlineData(Pit, "1 down 0 1, 1 to 6 1, wait 20, 1 up, wait 90", "2 -6 right", "IsFallOnNoFloor='true'")]
    [InlineData("-7 -9 7 -8", "1 down 0 1, 1 to 4 1, wait 120", "0 -8 right")] // not grabbed far above a floor
    [InlineData(Ground, "1 down 0 1, 1 to -6 1, wait 30", "-3.2 0 left held", "restrictionArea='#Area'")]
    [InlineData(Ground, Hang + "lock, 1 up, wait 60", "0 0 right")] // a lock does not leave him in the air
    [InlineData(Ground, Hang + "pause, 1 up, wait 300, 1 down 5 5, 1 up and resume, wait 60", "0 2 right held")] // a pause is no drop
    [InlineData(Ground, Hang + "pause, 1 up, resume, wait 60, 1 down 0 3, 1 to 2 9, wait 240", "2 2.5 right held")]
    [InlineData(Ground, Hang + "pause, 1 up, resume, wait 240", "0 0 right")]
    [InlineData(Ground, "1 down 0 1, 1 to 6 1, wait 9; kinematic; 1 to 0 1, wait 9, 1 up, 1 down 6 1, 1 to 0 1, wait 9", "6 0 right")]
    [InlineData(Ground, "1 down 0 1, 1 to 0 -3; lift; wait 9", "0 3 right held")] // a rising floor takes him along
    [InlineData(Ground, "1 down -0.7 1, 1 to 4 1, wait 9", "0 0 right", "", "-1 0")] // the finger is nearer to his friend
    public void A_hero_is_carried_as_far_as_the_room_lets_him(string floors, string script, string expected, string fields = "", string friend = "-30 0")
    {
        foreach (string control in (string[])["", "<PhysicalDragUnitMultiTouchControl/>"])
        {
            using Stage stage = new($"""
                <object name="Area"><BoxCollider size="8 20" offset="0 0" trigger="true"/></object>
                <object name="Floors">{string.Concat(floors.Split(", ").Select(Floor))}</object>
                <object name="Hero" use="CarriedHero">
                  <CapsuleCollider size="1.6 3.2" offset="0 1.6"/><PhysicalDragUnitSimple {fields}/>{control}<CarriedFigure enabled="false"/>
                </object>
                <object name="Friend" use="#Hero" at="{friend}"/>
                """);
            PhysicalDragUnitSimple hero = stage["Hero"].Get<PhysicalDragUnitSimple>()!;
            stage.Run(5);
            foreach (string part in script.Split("; "))
            {
                Play(stage, hero, part);
            }

            Vector3 place = hero.Transform.Position;
            Assert.Equal(expected, FormattableString.Invariant(
                $"{Math.Round(place.X, 1) + 0.0} {Math.Round(place.Y, 1) + 0.0} {(hero.dir == 1 ? "right" : "left")}{(hero.isDragging ? " held" : "")}"));
        }
    }

    private static string Floor(string sides) => sides.Split(' ') is [var left, var bottom, var right, var top]
        ? $"<object physics='Floor'><PolygonCollider points='{left} {bottom}, {right} {bottom}, {right} {top}, {left} {top}'/></object>"
        : throw new FormatException(sides);

    private static void Play(Stage stage, PhysicalDragUnitSimple hero, string part)
    {
        switch (part)
        {
            case "kinematic":
                hero.SetKinematic(true);
                break;
            case "lift":
                for (int i = 0; i < 30; i++)
                {
                    stage["Floors"].Transform.Position += new Vector3(0, 0.1f, 0);
                    stage.Run(1);
                }

                break;
            default:
                stage.Play(part);
                break;
        }
    }
}
