using Platform.Input;
using Tamsel;
using Xunit;

namespace Tests;

public class RiverCrossingTests
{
    /// <summary>Heroes A and B, monsters X and Y. Y weighs 2.</summary>
    private const string River = """
        <object use="RiverCrossing">
          <RCPController units="#A #B #X #Y"/>
          <object name="A" sprite="Doll" at="-6 -9"><RCPUnit interaction="Drag" controller="#RiverCrossing" IsPlayer="true"/></object>
          <object name="B" use="#A" at="-2 -9"/>
          <object name="X" use="#A" at="2 -9">
            <RCPUnit IsPlayer="false"/><SimpleAnimationController/><ClipPlayer><clip name="Attack"/></ClipPlayer>
          </object>
          <object name="Y" use="#X" at="6 -9"><RCPUnit Weight="2"/></object>
        </object>
        """;

    /// <summary>The result names who is on the far side, the load, the raft's height and the outcome.</summary>
    [Theory]
    [InlineData("go", " 0/2 -4 Open")] // an empty raft stays
    [InlineData("A 0 -4, Y 0 -4", " 1/2 -4 Open")] // too heavy
    [InlineData("Y 0 -4, Y 1 -4", " 2/2 -4 Open")] // moved about on a full raft
    [InlineData("A 0 -4, A 0 5", " 1/2 -4 Open")] // nobody jumps across
    [InlineData("A 0 -4, A -6 -9", " 0/2 -4 Open")]
    [InlineData("A 0 -4, A -6 -4.8", " 0/2 -4 Open")] // ankle-deep is as good as ashore
    [InlineData("X 0 -4, go, A 0 1", "X 1/2 1 Open")] // the raft is at the other bank
    [InlineData("A 0 -4, X 0 -4, go", "AX 2/2 1 Open")] // equal numbers keep the peace
    [InlineData("A 0 -4, go", "A 1/2 -1 Lost")] // the bank that is left is judged halfway
    [InlineData("A 0 -4, B 0 -4, go", "AB 2/2 1 Won")]
    [InlineData("A 0 -4, X 0 -4, go, X 5 5, go, B 0 -4, go", "ABX 2/2 1 Open")] // a monster is over too
    public void The_raft_takes_what_it_can_carry_and_each_bank_is_judged(string moves, string expected)
    {
        using Stage stage = new(River);
        foreach (string[] move in moves.Split(", ").Select(move => move.Split(' ', 2)))
        {
            stage.Play(move is [var name, var to]
                ? $"1 down {stage.PlacesOf(name)[2..]}, 1 to {to}, 1 up"
                : "1 down 5.4 -1.5, 1 up, wait 200");
        }

        RCPController river = stage.Get<RCPController>();
        string over = string.Concat(river.units.Where(unit => unit.IsOtherSide).Select(unit => unit.Object.Name));
        int height = (int)MathF.Round(river.raft.Transform.Position.Y + 0.1f);
        Assert.Equal(expected, FormattableString.Invariant($"{over} {river.raft.text.Text} {height} {((IPlayable)stage.Level).Outcome}"));
    }
}
