/*
 * Checks the stack of open popups: the order in which the back key closes them, how often their
 * callbacks run, and a list that shows its popups in turn. The input manager added by the
 * constructor lets the back key reach them. Callbacks write to a shared list, which thus tells
 * what was closed and when.
 */
using Platform.Scene;
using Quorvik.Engine;
using Quorvik.UI;
using Xunit;

namespace Tests;

public sealed class PopupTests : IDisposable
{
    private readonly Files files = new();
    private readonly List<string> closed = [];

    public PopupTests() => World.Add(new SceneObject("Framework")).Add<InputManager>();

    private World World => files.World;

    public void Dispose() => files.Dispose();

    /// <summary>The popups A, B and C take their steps in this order; each press of the back key closes one.</summary>
    [Theory]
    [InlineData("A B C", "C B A")]
    [InlineData("C B A", "A B C")]
    [InlineData("B C A", "A C B")]
    public void The_back_key_closes_the_popup_shown_last_and_no_other(string shown, string expected)
    {
        // The popups are created in the same order in every case, so only the order of showing can
        // explain the order of closing.
        Dictionary<string, Popup> popups = "A B C".Split(' ').ToDictionary(name => name, Create);
        foreach (string name in shown.Split(' '))
        {
            popups[name].Show(() => closed.Add(name));
        }

        foreach (string name in expected.Split(' '))
        {
            World.Device.ReleaseBack();
            World.Frame();
            Assert.Equal(name, closed[^1]);
            // One press and one frame may close only one popup: after the first press one is
            // closed and two are active.
            Assert.Equal(3 - closed.Count, Popup.NumActive);
        }
    }

    [Fact]
    public void A_popup_closes_once_and_can_be_shown_again()
    {
        Popup popup = Create("Popup");
        popup.Show(() =>
        {
            // Hiding the popup again from its own callback must not run the callback a second
            // time. The popup still counts as active at this moment, hence the "1" below.
            popup.Hide();
            closed.Add($"{Popup.NumActive}");
        });
        Popup.CloseAll();
        popup.Hide();
        Assert.Equal(["1"], closed);
        Assert.False(popup.Object.Active);
        // Showing it without a callback must also drop the earlier one, or a second entry would
        // appear.
        popup.Show(null);
        popup.Hide();
        Assert.Equal((1, 0), (closed.Count, Popup.NumActive));
    }

    [Fact]
    public void A_list_shows_one_popup_after_the_other()
    {
        PopupList list = new();
        Popup[] popups = [Create("A"), Create("B")];
        Array.ForEach(popups, list.Add);
        list.Show(() => closed.Add("end"));
        Assert.Equal([popups[0]], Popup.ActiveList);
        popups[0].Hide();
        Assert.Equal([popups[1]], Popup.ActiveList);
        Assert.Empty(closed);
        popups[1].Hide();
        // The list has used up its popups by now, and an empty list calls back at once.
        list.Show(() => closed.Add("empty"));
        Assert.Equal(["end", "empty"], closed);
    }

    /// <summary>
    /// The object starts inactive, so that a popup stays hidden until it is shown.
    /// </summary>
    private Popup Create(string name) => World.Add(new SceneObject(name) { Active = false }).Add<Popup>();
}
