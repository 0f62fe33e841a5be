/*
 * Checks the smaller effects: colour mixing, burning, cards, sweat, button pictures, drawing order
 * and lightning. Apart from the colour test, each describes a little scene in markup, builds a
 * Stage from it, plays fingers or runs frames, and reads the objects afterwards. Durations are
 * checked in frames, sixty to a second, so a changed delay shows up as a wrong state at a given
 * frame.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class EffectTests
{
    /// <summary>Six colours stand around the wheel.</summary>
    [Theory]
    [InlineData(0, 2, 1)]
    [InlineData(2, 0, 1)]
    [InlineData(0, 3, 1)]
    [InlineData(3, 0, 4)]
    [InlineData(5, 1, 0)]
    [InlineData(1, 5, 0)]
    [InlineData(4, 4, 4)]
    public void Colours_mix_on_the_shorter_side_of_the_wheel(int a, int b, int expected)
    {
        // Each id equals its place in the list, so the numbers in the rows are places on the
        // wheel.
        ColorController wheel = new() { colors = [.. Enumerable.Range(0, 6).Select(id => new ColorSet { id = id })] };
        // From 5 to 1 the short way passes the end of the list and meets at 0. Opposite colours
        // have two ways of equal length, and then the first argument decides: 0 and 3 give 1, but
        // 3 and 0 give 4.
        Assert.Equal(expected, wheel.MixedColor(wheel.GetColorSet(a), wheel.GetColorSet(b)).id);
        Assert.Equal((0, 5, 3), (wheel.NextColorSet(wheel.GetColorSet(5), 1).id, wheel.NextColorSet(wheel.GetColorSet(0), -1).id, wheel.OppositeColor(wheel.GetColorSet(0)).id));
    }

    /// <summary>The page has 100 x 100 pixels and reaches from -0.5 to 0.5. In the middle of the flame it is free after the sixth frame that
    /// the flame has been there.</summary>
    [Theory]
    [InlineData("0 0", 6, "48 48 4 4", false)]
    [InlineData("0 0", 9, "49 49 2 2", true)]
    [InlineData("0 0", 7, "50 50 1 1", true)]
    [InlineData("0 0", 95, "50 36 1 1", true)]
    [InlineData("0 0", 95, "50 33 1 1", false)]
    [InlineData("0.6 0", 60, "95 50 1 1", false)]
    public void A_flame_burns_a_page_free(string flame, int frames, string target, bool expected)
    {
        using Stage stage = new($"""
            <object name="Page"><SpriteMask/><WorldMapMask width="100" height="100" TargetRect="{target}" candlePosition="#Flame" smokeParticleTemplate="#Smoke" mageAnim="#Mage"/></object>
            <object name="Flame" at="{flame}"/><object name="Smoke" hidden="true"/><object name="Mage"><SimpleAnimationController/></object>
            """);
        // Pixel 50 is the middle of the page. After 95 frames the fire has reached pixel 36, 14
        // away, but not pixel 33, 17 away.
        stage.Run(frames - 1);
        // A flame at 0.6 is beyond the edge at 0.5, so even after 60 frames it gives no smoke and
        // burns nothing.
        Assert.Equal((expected, flame == "0 0"), (stage.Level.IsComplete, stage["Smoke"].Active));
        var page = (Painting)stage["Page"].Get<SpriteMask>()!.Sprite!;
        Assert.Equal(expected ? 1 : 0, page[(int)float.Parse(target.Split(' ')[0]), (int)float.Parse(target.Split(' ')[1])].A);
    }

    /// <summary>It was opened by a finger that is still down.</summary>
    [Theory]
    [InlineData("1 up", true)]
    [InlineData("1 up, 1 down 5 5", true)]
    [InlineData("1 up, 1 down 5 5, 1 up", false)]
    [InlineData("1 up, pause, 1 down 5 5, 1 up, resume", true)] // that was in a dialog
    public void A_card_is_put_away_by_the_next_tap(string play, bool expected)
    {
        using Stage stage = new("""
            <object name="Book"><SpriteRenderer/><Unit interaction="Touch"/><ActionTrigger actions="#Card"/></object><object name="Card" hidden="true"><PopupUnit/></object>
            """);
        stage.Play("1 down 0 0");
        Assert.True(stage["Card"].Active);
        stage.Play(play);
        // An open card keeps the input of the level disabled, so both values must change together.
        // The card closes when the second tap is lifted, not when it goes down.
        Assert.Equal((expected, expected), (stage["Card"].Active, stage.Level.disableInput));
    }

    [Fact]
    public void Sweat_and_pressed_buttons_last_for_their_time()
    {
        using Stage stage = new("""
            <object name="Drops" hidden="true"><Sweat/></object>
            <object name="Button"><SpriteRenderer/><SpriteButton interaction="Touch" imageNom="#Up" imagePressed="#Down" pressedImageTime="0.5"/><object name="Up"/><object name="Down" hidden="true"/></object>
            """);
        Sweat sweat = stage.Get<Sweat>();
        sweat.Show(1);
        stage.Play("1 down 0 0, 1 up, wait 28");
        // Half a second is 30 frames. After a wait of only 28 a pressed picture would still be
        // showing, so its absence means that it never came.
        Assert.False(stage["Down"].Active); // nobody has given it anything to do
        stage.Get<SpriteButton>().action = () => sweat.Show(1);
        stage.Play("1 down 0 0, 1 up");
        Assert.Equal((false, true), (stage["Up"].Active, stage["Down"].Active));
        stage.Run(29);
        // The drops are gone too, 29 frames after the second Show(1). A call that began a full
        // second anew would still have them showing here.
        Assert.Equal((true, false, false), (stage["Up"].Active, stage["Down"].Active, stage["Drops"].Active));
    }

    [Fact]
    public void Whoever_stands_lower_is_in_front()
    {
        using Stage stage = new("""
            <object name="A" at="0 2.35"><SpriteRenderer/><SpriteOrderByYPosition Val="-10"/></object>
            <object name="B" at="0 -1.5"><MonkeyGirl body="#B" head="#HeadB"/><SpriteRenderer/><object name="HeadB"><SpriteRenderer/></object></object>
            <object name="C" at="0 -1.5"><MonkeyGirl body="#C" head="#HeadC" IsPepe="true"/><SpriteRenderer/><object name="HeadC"><SpriteRenderer/></object></object>
            """);
        // The order is the height times a negative factor, cut towards zero: 2.35 times -10 gives
        // -23, and -1.5 gives 150. A head comes one above its body, and IsPepe puts the pair 24
        // lower.
        Assert.Equal([-23, 150, 151, 126, 127], stage.World.FindAll<SpriteRenderer>().Select(picture => picture.Order));
    }

    [Fact]
    public void Lightning_with_a_seed_is_always_the_same()
    {
        string[] Watch(int seed)
        {
            using Stage stage = new($"""<object name="Flash"><SpriteRenderer/><LightningSkyRandomSeed seed="{seed}" sr="#Flash" interval="0.2 1" lightningTime="0.2 0.4"/></object>""");
            // The list has to be filled before the method returns, because a query that is read
            // later would run a stage that is already disposed.
            return [.. Enumerable.Range(0, 300).Select(_ =>
            {
                stage.Run(1);
                return $"{stage.Get<SpriteRenderer>().Color.A:0.00}";
            })];
        }

        string[] first = Watch(7);
        Assert.Equal(first, Watch(7));
        Assert.NotEqual(first, Watch(8));
        // A sky that stays dark or only switches between two values would also repeat itself, so
        // the 300 samples must hold at least 20 different ones.
        Assert.InRange(first.Distinct().Count(), 20, 200);
    }
}
