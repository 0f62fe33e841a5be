/*
 * Checks a whole fight between a hero and a goblin, from the first step to the reward. The test
 * starts the goblin's action, counts frames until the goblin cheers or falls, lets the level
 * settle, and then compares outcome, lives, level and experience in one line of text. Each blow
 * takes attack less defence, and the hero strikes first.
 */
using Platform.Motion;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class FightTests
{
    /// <summary>
    /// Both fighters get a copy of this, so the names inside it occur twice in the scene.
    /// </summary>
    internal const string Gauge = """
        <UIUnitParam hpGauge="#Hp" expGauge="#Exp" textLv="#Lv" popLevelup="#Pop"/>
        <object name="Hp"/><object name="Exp"/><object name="Signs"><Canvas world="true"/><object name="Lv"><Label/></object><object name="Pop"><CanvasGroup/></object></object>
        """;

    /// <summary>The hero strikes with 3 and has 6 lives, the goblin has a defence of 1. Told is after how many
    /// frames one of them cheers, and what the hero has in the end.</summary>
    [Theory]
    [InlineData("hp='4' attack='2' exp='4'", "", 80, "won 4 hp, level 0, exp 4")]
    [InlineData("hp='2' attack='9' exp='4'", "", 35, "won 6 hp, level 0, exp 4")]
    [InlineData("hp='9' attack='6'", "", 37, "lost 0 hp, level 0, exp 0")]
    [InlineData("hp='99' attack='0'", "", 600, "open 6 hp, level 0, exp 0")]
    [InlineData("hp='2' exp='25'", "", 35, "won 10 hp, level 2, exp 5")]
    [InlineData("hp='2' exp='4'", "<object name='Ork'><UnitParam uiParam='#GoblinGauge'/></object>", 35, "open 6 hp, level 0, exp 4")]
    [InlineData("hp='2' exp='4'", "<object name='Ork' hidden='true'><UnitParam uiParam='#GoblinGauge'/></object>", 35, "won 6 hp, level 0, exp 4")]
    public void The_stronger_one_wins(string goblin, string others, int frames, string expected)
    {
        using Stage stage = new($"""
            <object name="Hero" at="-3 0"><SpriteRenderer/><Unit/><ClipPlayer><clip name="Default"/><clip name="Attack"/><clip name="Win"/><clip name="Lose"/></ClipPlayer>
              <UnitParam isPlayer="true" hp="6" hpmax="6" attack="3" levelUpExp="10 10 10 10" uiParam="#HeroGauge"/>
            </object>
            <object name="Goblin" at="3 0"><SpriteRenderer/><Unit/><ClipPlayer><clip name="Attack"/><clip name="Win"/><clip name="Lose"/></ClipPlayer>
              <UnitParam defense="1" uiParam="#GoblinGauge" {goblin}/><UnitActionFight target="#Hero" targetPosOffset="-2 0"/>
            </object>
            <object name="HeroGauge">{Gauge}</object><object name="GoblinGauge">{Gauge}</object>
            {others}
            """);
        string Playing(string name) => stage[name].Get<ClipPlayer>()!.Playing!;
        stage["Goblin"].Get<Unit>()!.StartAction(0, null);
        // The hero is placed beside the goblin, at 3 - 2 = 1, and the player can do nothing
        // meanwhile.
        Assert.Equal(("Hero 1 0", true), (stage.PlacesOf("Hero"), stage.Level.disableInput));
        int decided = 1;
        // An attack of 0 never decides the fight, so the count stops at 600, which is what that
        // row expects.
        while (Playing("Goblin") is not ("Win" or "Lose") && decided < 600)
        {
            decided++;
            stage.Run(1);
        }

        Assert.InRange(decided, frames - 1, frames + 1);
        stage.Run(expected.StartsWith("lost") ? 60 : 500); // then it begins anew
        UnitParam hero = stage["Hero"].Get<UnitParam>()!;
        // With 4 lives the goblin needs two blows of 3 - 1 = 2 and strikes once in between, which
        // leaves the hero 6 - 2 = 4. With 2 lives it falls before its attack of 9 can land. Of 25
        // experience two levels take 10 each and 5 remain.
        Assert.Equal(expected, $"{(stage.Level.IsComplete ? "won" : Playing("Hero") == "Lose" ? "lost" : "open")} {hero.hp} hp, level {hero.level}, exp {hero.exp}");
        // Matches only the row with the visible Ork. While another opponent stands there the level
        // stays open, so the hero must go back to his place and the player must be free again.
        if (others.StartsWith("<object name='Ork'>"))
        {
            Assert.Equal(("Hero -3 0", "Default", false), (stage.PlacesOf("Hero"), Playing("Hero"), stage.Level.disableInput));
        }
    }
}
