/*
 * Strokes an ivy with one finger and checks how many rubs are counted and whether the lamp behind
 * its trigger is lit. Each case gives a short list of places, which the test turns into a full
 * script for the stage.
 */
using Tamsel;
using Xunit;

namespace Tests;

public sealed class RubbingTests
{
    /// <summary>A stroke crosses the ivy from side to side. Each stroke after the first one turns back, or the hand does so in the air.</summary>
    [Theory]
    [InlineData("interaction='Drag'", "3", "0.4 0, -0.4 0, 0.4 0", 2, false)]
    [InlineData("interaction='Drag'", "3", "0.4 0, -0.4 0, 0.4 0, -0.4 0", 0, true)]
    [InlineData("interaction='Drag' isOnce='true'", "1", "0.4 0, -0.4 0, 0.4 0, -0.4 0", 1, true)]
    [InlineData("interaction='Drag'", "9", "0.4 0, 5 0, 4 0, 5 0, 4 0, 5 0", 1, false)]
    [InlineData("interaction='Drag'", "9", "0.4 0, 5 0, -5 0, 5 0, 0 0, 5 0", 2, false)]
    [InlineData("interaction='Drag'", "9", "0.05 0, 0 0, 0.05 0, 0 0", 0, false)]
    [InlineData("interaction='Drag'", "9", "0.4 0, -0.4 0, up, 0.4 0, -0.4 0", 3, false)]
    [InlineData("interaction='Drag'", "9", "0.4 0, up, 0.4 0, up, 0.4 0", 2, false)]
    [InlineData("", "3", "0.4 0, -0.4 0, 0.4 0, -0.4 0", 0, true)]
    [InlineData("", "2", "0.4 0, -0.4 0, lock, 0.4 0, unlock, -0.4 0", 1, false)]
    public void Turning_back_over_a_thing_rubs_it(string ivy, string wanted, string way, int count, bool isLit)
    {
        using Stage stage = new($"""
            <object name="Ivy"><SpriteRenderer/><RubbingUnit {ivy} rubCount="{wanted}"/><ActionTrigger actions="#Lamp"/></object>
            <object name="Lamp" hidden="true"><Unit/></object>
            """);
        // A bare place becomes a move, "up" lifts the finger and sets it down again at 0 0, and
        // the locks pass through as they are. So "0.4 0, up" is played as a press at 0 0, a move
        // to 0.4 0, a lift and a new press.
        stage.Play("1 down 0 0," + string.Join(',', way.Split(',').Select(step => step.Trim() switch
        {
            "up" => "1 up, 1 down 0 0",
            "lock" or "unlock" => step,
            _ => $"1 to {step}",
        })));
        // Reaching the wanted number lights the lamp and sets the count back: with 3 wanted, three
        // strokes leave 2 and the fourth leaves 0. With isOnce the count stays at 1 and later
        // strokes add nothing.
        Assert.Equal((count, isLit), (stage.Get<RubbingUnit>().currentRubCount, stage["Lamp"].Active));
    }
}
