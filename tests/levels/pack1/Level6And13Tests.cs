/*
 * Checks two duels, a knight against a goblin and a knight against an ork, by calling the
 * duelists' methods in a given order and comparing the clip each is left playing and the hp it has
 * left. The constants are short series of such calls, the theories join them into longer fights,
 * and Play builds the scene, makes the calls and writes the result. No time passes between the
 * calls unless the word wait stands among them, so the order of the words decides who is hit.
 */
using Platform.Motion;
using Platform.Scene;
using Platform.UI;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>The rules of the duels. In the game the clips tell when a blow lands and when a movement is over, here the test does.</summary>
public sealed class Level6And13Tests
{
    /// <summary>
    /// The clips hold no keys, so whatever they would set off in a fight has to come from the
    /// deeds. Their names are what Playing reports in the expected results.
    /// </summary>
    private const string Clips = """
        <ClipPlayer><clip name="Default"/><clip name="Attack"/><clip name="Jump"/><clip name="Guard"/><clip name="Avoid"/><clip name="Stagger"/>
        <clip name="Damaged"/><clip name="Tired"/><clip name="Win"/><clip name="Lose"/></ClipPlayer>
        """;

    /// <summary>
    /// Shared by both fights. The jump button is used by the knight who meets the ork, not by the
    /// one who meets the goblin.
    /// </summary>
    private const string Rest = $"""
        <object name="Lives">{FightTests.Gauge}</object><object name="Shadow"/>
        <object name="Buttons"><Canvas/><object name="Strike"><Button/></object><object name="Jump"><Button/></object></object>
        """;

    private const string Strike = "Knight.OnPressButton Knight.Attack Knight.AttackEnd";
    /// <summary>
    /// The damage flag is up from before the press until after the blow, and that makes the three
    /// calls of Strike cost the goblin 1 hp. Three Hits take it from 3 to 0.
    /// </summary>
    private const string Hit = $"Goblin.SetDamageFlag {Strike} Goblin.ResetDamageFlag Goblin.DamageEnd";
    /// <summary>
    /// Costs an ork that stands ready nothing, but the same words right after Jumped take 1 hp from
    /// it.
    /// </summary>
    private const string Parried = "Knight.OnPressAttackButton Knight.Attack Knight.AttackEnd Ork.PlayDefaultAnim";
    /// <summary>
    /// Ork.Attack has to come between StartJump and EndJump. With EndJump before it the knight is
    /// hit and keeps 2 hp, as one case below shows.
    /// </summary>
    private const string Jumped = "Knight.OnPressJumpButton Knight.StartJump Ork.Attack Knight.EndJump Knight.PlayDefaultAnim Ork.AttackEnd";
    private const string Beaten = "Ork.Attack Ork.AttackEnd Knight.DamageEnd";

    /// <summary>
    /// The knight comes first in the expected text, then the foe, each as clip and hp. Three
    /// strikes in a row that miss tire the knight. A hit or a guarded attack starts the count anew,
    /// so two strikes, a hit and two strikes leave him at Default. He guards while he rests, but
    /// loses 1 hp if the goblin attacks after he has pressed the button.
    /// </summary>
    [Theory]
    [InlineData(Strike, "Default 3, Avoid 3")]
    [InlineData($"{Strike} {Strike} {Strike}", "Tired 3, Avoid 3")]
    [InlineData($"{Strike} {Strike} {Strike} Goblin.StartUpdate wait", "Tired 3, Attack 3")]
    [InlineData($"{Strike} {Strike} {Hit} {Strike} {Strike}", "Default 3, Avoid 2")]
    [InlineData($"{Strike} {Strike} Goblin.Attack Knight.PlayDefault {Strike} {Strike}", "Default 3, Avoid 3")]
    [InlineData("Goblin.Attack", "Guard 3, Default 3")]
    [InlineData("Knight.OnPressButton Goblin.Attack", "Damaged 2, Default 3")]
    [InlineData("Knight.DisableAttack Goblin.Attack Goblin.Attack Goblin.Attack Knight.DamageEnd", "Lose 0, Win 3")]
    [InlineData($"{Hit} {Hit} {Hit}", "Win 3, Lose 0")]
    [InlineData($"{Hit} {Hit} {Hit} Knight.PlayDefault Knight.OnPressButton Goblin.StartUpdate Goblin.ChanceTime wait", "Default 3, Lose 0")]
    public void A_goblin_can_be_hit_only_while_it_swings(string deeds, string expected) => Assert.Equal(expected, Play(deeds, "Goblin"));

    /// <summary>It costs him nothing.</summary>
    [Fact]
    public void The_first_blow_that_hurts_shows_the_star() =>
        Assert.Equal("Damaged 3, Default 3, star", Play("Goblin.Attack Knight.PlayDefault Knight.OnPressButton Goblin.Attack", "Goblin", isStarWanted: true));

    /// <summary>
    /// The count of vain blows works here too: three tire him, but with a jump after the second the
    /// next one hits, and the ork drops to 2. Three jumps with a blow after each take it from 3 to
    /// 0.
    /// </summary>
    [Theory]
    [InlineData(Parried, "Default 3, Default 3")]
    [InlineData($"{Parried} {Parried} {Parried}", "Tired 3, Default 3")]
    [InlineData($"{Parried} {Parried} {Jumped} {Parried}", "Default 3, Default 2")]
    [InlineData(Jumped, "Default 3, Stagger 3")]
    [InlineData("Knight.OnPressJumpButton Knight.StartJump Knight.EndJump Ork.Attack Ork.AttackEnd", "Damaged 2, Default 3")]
    [InlineData($"{Beaten} {Beaten} {Beaten}", "Lose 0, Win 3")]
    [InlineData($"{Jumped} {Parried} {Jumped} {Parried} {Jumped} Knight.OnPressAttackButton Knight.Attack Ork.DamageEnd", "Win 3, Lose 0")]
    public void An_ork_can_be_hit_only_when_it_has_missed(string deeds, string expected) => Assert.Equal(expected, Play(deeds, "Ork"));

    /// <summary>
    /// Each deed is "Name.Method", where the name is that of an object in the scene. The foe's name
    /// picks both components, since each knight is wired to his own foe.
    /// </summary>
    private static string Play(string deeds, string foe, bool isStarWanted = false)
    {
        string knight = foe == "Ork"
            ? """<Level13Knight ork="#Ork" uiParam="#Lives" attackButton="#Strike" jumpButton="#Jump" shadow="#Shadow"/>"""
            : """<Level6Knight goblin="#Goblin" uiParam="#Lives" attackButton="#Strike" level="#Stage" star="#Star"/>""";
        string other = foe == "Ork"
            ? """<Level13Ork knight="#Knight" princessAnim="#Princess" uiParam="#Lives" shadow="#Shadow"/>"""
            : """<Level6Goblin knight="#Knight" uiParam="#Lives" level="#Stage" shadow="#Shadow"/>""";
        using Stage stage = new($"""
            <object name="Knight">{knight}{Clips}</object><object name="{foe}">{other}{Clips}</object>
            <object name="Princess"><SimpleAnimationController/></object><object name="Star" hidden="true"><Star/></object>{Rest}
            """, isStarWanted: isStarWanted);
        foreach (string deed in deeds.Split(' '))
        {
            if (deed == "wait")
            {
                stage.Run(1);
                continue;
            }

            Duelist who = stage[deed.Split('.')[0]].Get<Duelist>()!;
            // Looks the method up on the runtime type, so those of the derived duelists are found
            // as well. It has to be public and take no arguments, and a misspelt name ends the
            // test with an exception.
            who.GetType().GetMethod(deed.Split('.')[1])!.Invoke(who, null);
        }

        string StateOf(string name) => $"{stage[name].Get<ClipPlayer>()!.Playing} {stage[name].Get<Duelist>()!.hp}";
        return $"{StateOf("Knight")}, {StateOf(foe)}{(stage["Star"].Active ? ", star" : "")}";
    }
}
