/*
 * Checks three ways of showing a number: a label that counts towards its target frame by frame, a
 * row of digit sprites, and a badge that hides at zero. A drawn sheet of ten digits and a small
 * scene are built in memory, and the constructor opens the scene anew for each case. Each test
 * finds its own named object below that screen, so the three do not touch each other.
 */
using Platform.Scene;
using Platform.UI;
using Quorvik.UI;
using Xunit;

namespace Tests;

public sealed class NumberTests : IDisposable
{
    /// <summary>
    /// Each pivot is the middle of its digit: digit 3 spans 310 to 390, so its pivot is at 350.
    /// </summary>
    private readonly Files files = new(
        ("Digits.svg", $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1000 100">{string.Concat(Enumerable.Range(0, 10).Select(digit =>
            $"<g id='Digits_{digit}' data-pivot='{50 + (100 * digit)} 50'><rect x='{10 + (100 * digit)}' y='0' width='80' height='100'/></g>"))}</svg>"""),
        ("Screen.scene", """
            <object><Canvas/>
              <object name="Count"><AnimationNumber style="Text" text="#Count"/><Label/></object>
              <object name="Score"><AtlasNumber padding="10"/></object>
              <object name="Badge"><NumBadge textNum="#Badge"/><Label/></object>
            </object>
            """));

    private readonly SceneObject screen;

    public NumberTests() => screen = files.Open("Screen");

    public void Dispose() => files.Dispose();

    [Theory]
    [InlineData(0, 100, "25 43 57 67 75 81 85 88 91 93 94 95 96 97 98 99 100 100")]
    [InlineData(10, 7, "9 8 7 7")]
    [InlineData(0, -5, "-1 -2 -3 -4 -5")]
    public void A_number_counts_up_or_down(int from, int to, string expected)
    {
        AnimationNumber number = screen.FindBelow("Count")!.Get<AnimationNumber>()!;
        number.SetNumber(from, anim: false);
        number.SetNumber(to, anim: true);
        // The frames run inside the query, one per expected value, so the expected text also sets
        // how long the test lasts. The steps are a quarter of what is left, rounded down but at
        // least 1: from 0 to 100 the label shows 25, then 43 (75 / 4 = 18).
        Assert.Equal(expected, string.Join(' ', expected.Split(' ').Select(_ =>
        {
            files.World.Frame();
            return number.text!.Text;
        })));
    }

    /// <summary>Digits are 40 wide on the screen, with gaps of 10.</summary>
    [Theory]
    [InlineData(AtlasNumber.Align.Center, 123, "1 -50, 2 0, 3 50")]
    [InlineData(AtlasNumber.Align.Left, 40, "4 20, 0 70")]
    [InlineData(AtlasNumber.Align.Right, 7, "7 -20")]
    public void Digits_stand_side_by_side(AtlasNumber.Align align, int number, string expected)
    {
        AtlasNumber score = screen.FindBelow("Score")!.Get<AtlasNumber>()!;
        // Four digits come first, so that the shorter numbers after them must hide the digits left
        // over instead of removing them.
        score.SetNumber(8888);
        score.align = align;
        score.SetNumber(number);
        SceneObject copy = score.Object.Clone();
        // The copy starts with four digit objects of its own and must use those again; if it made
        // new ones, the count of 4 below would fail.
        copy.Get<AtlasNumber>()!.SetNumber(number);
        foreach (SceneObject shown in new[] { score.Object, copy })
        {
            Assert.Equal(4, shown.Children.Count);
            Assert.Equal(expected, string.Join(", ", shown.GetAllBelow<Image>().Select(digit =>
                $"{digit.Sprite!.Name[^1]} {digit.Transform.Area.AnchoredPosition.X}")));
        }
    }

    [Fact]
    public void A_badge_hides_at_zero()
    {
        NumBadge badge = screen.FindBelow("Badge")!.Get<NumBadge>()!;
        badge.SetNumber(0);
        Assert.False(badge.Object.Active);
        badge.SetNumber(12);
        Assert.Equal((true, "12"), (badge.Object.Active, badge.textNum!.Text));
    }
}
