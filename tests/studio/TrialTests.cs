using Platform.Resources;
using Studio;
using Xunit;

namespace Tests;

/// <summary>Perfect fingers win each of these scenes. The studio must tell those that a person cannot win.</summary>
public sealed class TrialTests
{
    /// <summary>A touch on the lever lets the rock fall, which wins. A touch on the rock plays a state in the place of that fall.</summary>
    private const string Scene = """
        <object>
          <Level/>
          <object name="Lever" at="3 0"><BoxCollider size="LEVER"/><Unit/><TouchReaction actions="#Rock 1"/></object>
          <object name="Rock">
            <BoxCollider size="2 2"/><Unit interaction="Touch"/><ActionTrigger actions="#Rock 2"/>
            <UnitActionPlayAnimation id="1" key="Fall"/>
            <UnitActionPlayAnimation id="2" key="Wobble"/>
            <ClipPlayer>
              <clip name="Fall">
                <key at="0.1" call="CALL"/>
                <key at="1" call="LevelComplete"/>
              </clip>
              <clip name="Wobble"><key at="0.3"/></clip>
            </ClipPlayer>
            <object name="Seal"><Unit/></object>
          </object>
        </object>
        """;

    [Theory]
    [InlineData("won", "2 2", "#Lever.DeadAndHide", "--fidget")]
    [InlineData("won spare Rock", "2 2", "#Lever.DeadAndHide", null)]
    [InlineData("won", "2 2", "#Seal.DeadAndHide", null)] // the lever can be pulled again
    [InlineData("won spare Rock", "0.1 0.1", "#Seal.DeadAndHide", "--sloppy")]
    public void A_win_must_survive_a_sloppy_hand_and_fidgeting(string head, string leverSize, string call, string? failed)
    {
        using Files files = new(("Drop.scene", Scene.Replace("LEVER", leverSize).Replace("CALL", call)), ("Drop.play", $"{head}\n  tap Lever"));
        Mistakes mistakes = new();
        Win.Play(RealGame.With(files), new Arguments(["win", "Drop"]), mistakes);
        Assert.Equal(failed is null ? [] : [$"(with {failed})"], mistakes.All.Select(mistake => mistake[Math.Max(0, mistake.LastIndexOf('('))..]));
    }
}
