/*
 * Drives a paged scroll view by finger and by buttons and checks which page comes to rest in the
 * middle. The constructor has each page write its number into its label and collects the reported
 * page changes in a list. Init sets the number of pages and Refresh the page to start from, and
 * both come before any turning. Pages count from 1 in Refresh and Page, but from 0 in the two
 * callbacks.
 */
using System.Numerics;
using Platform.Scene;
using Platform.UI;
using Quorvik.UI;
using Xunit;

namespace Tests;

public sealed class PagingTests : IDisposable
{
    private readonly Files files = new(("Book.scene", """
        <object><Canvas/>
          <object name="View" size="400 300"><ScrollView content="#Content"/><PagingScrollViewController scrollContent="#Page"/>
            <object name="Content"><object name="Page"><Label/></object></object></object>
        </object>
        """));

    private readonly PagingScrollViewController pages;
    private readonly List<int> turned = [];

    public PagingTests()
    {
        pages = files.Open("Book").GetBelow<PagingScrollViewController>()!;
        pages.SetPageAction = (page, number) => page.Get<Label>()!.Text = $"{number}";
        pages.PageChangedAction = turned.Add;
    }

    private World World => files.World;

    public void Dispose() => files.Dispose();

    /// <summary>The finger's places, frame by frame, for a view that is 400 wide; then the page on which the view comes to rest.</summary>
    [Theory]
    [InlineData(1, "300 290 280", 2)]
    [InlineData(1, "300 290 280 280 280", 1)]
    [InlineData(1, "300 200 80 80 80", 2)]
    [InlineData(2, "300 310 330", 1)]
    [InlineData(1, "300 310 330", 1)]
    [InlineData(5, "300 200 100", 5)]
    public void A_flick_or_half_a_page_turns_over(int from, string way, int expected)
    {
        // Time stands still here, so the view must come to rest without the help of scaled time.
        World.TimeScale = 0;
        pages.Init(5);
        pages.Refresh(from);
        int[] places = [.. way.Split(' ').Select(int.Parse)];
        World.Device.Press(1, new Vector2(places[0], 640));
        // The speed at release decides as well as the distance. 20 of 400 turns the page while the
        // finger still moves, but not after it has rested at 280 for two more frames; 220 is more
        // than half a page and turns it even after a rest.
        foreach (int place in places)
        {
            World.Device.Move(1, new Vector2(place, 640));
            World.Frame();
        }

        World.Device.Release(1, new Vector2(places[^1], 640));
        World.Run(30);
        // Seen joins the labels of all active pages in the middle, so two pages on one spot or
        // none at all fail as well.
        Assert.Equal((expected, $"{expected - 1}"), (pages.Page(), Seen()));
    }

    [Fact]
    public void Buttons_turn_pages_and_stop_at_the_ends()
    {
        pages.Init(2);
        pages.Refresh(1);
        List<string> seen = [];
        // The first step back and the second step forward run into the ends and must change
        // nothing.
        foreach (int dir in new[] { -1, 1, 1, -1 })
        {
            pages.StartAutoPaging(dir);
            World.Run(30);
            seen.Add(Seen());
        }

        Assert.Equal(["0", "1", "1", "0"], seen);
        // One entry stems from the start on page 1 and two from the real turns; the attempts at
        // the ends report nothing.
        Assert.Equal([0, 1, 0], turned);
        Assert.Equal(2, pages.ContentsAll.Count);
    }

    [Fact]
    public void Pages_stay_in_place_when_the_view_grows()
    {
        pages.Init(5);
        pages.Refresh(4);
        // The view grows from 400 to 600 wide, which moves the place of every page after the
        // first. Page 4, labelled 3, must be back in the middle one frame later.
        pages.Transform.Area.SizeDelta = new Vector2(600, 300);
        World.Run(1);
        Assert.Equal("3", Seen());
    }

    /// <summary>What the page in the middle of the view says.</summary>
    private string Seen() => pages.Transform.Area.Size.X == 0 ? "" : string.Join(' ', pages.ContentsAll
        .Where(page => page.Active && Vector3.Distance(page.Transform.Position, pages.Transform.Position) < 0.01f)
        .Select(page => page.Get<Label>()!.Text));
}
