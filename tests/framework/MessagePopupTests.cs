/*
 * Checks the message box from opening to closing, along with the back key handler that may open
 * one to ask about quitting. Answers and callbacks are written to a shared log, whose order shows
 * what ran and how often. The box ignores answers while it grows, so the tests let some frames
 * pass before they tap.
 */
using Platform.Scene;
using Quorvik.Engine;
using Quorvik.Module;
using Quorvik.UI;
using Xunit;

namespace Tests;

public sealed class MessagePopupTests : IDisposable
{
    /// <summary>
    /// Shared with other tests of the assembly, which can put the same box into their own files.
    /// </summary>
    internal static readonly (string Name, string Text) Scene = ("MessagePopup.scene", """
        <object hidden="true"><Canvas/>
          <MessagePopup window="#Window" overlay="#Shade" titleText="#Title" messageText="#Message" buttonOK="#OK" buttonYES="#Yes" buttonNO="#No"/>
          <object name="Shade" anchor="Fill"><Image/></object>
          <object name="Window" size="580 410">
            <object name="Title"><Label/></object><object name="Message"><Label/></object>
            <object name="OK"/><object name="Yes"/><object name="No"/>
          </object>
        </object>
        """);

    private readonly Files files = new(Scene);

    private readonly List<string> log = [];

    /// <summary>
    /// The back key reaches the box and the handler through the input manager, so one must be in
    /// the world.
    /// </summary>
    public MessagePopupTests() => World.Add(new SceneObject("Framework")).Add<InputManager>();

    private World World => files.World;

    public void Dispose() => files.Dispose();

    [Fact]
    public void A_box_grows_waits_for_its_answer_and_shrinks()
    {
        MessagePopup box = Create(new MessagePopupOptions { okButtonDelegate = () => log.Add("ok"), offsetY = 30 });
        box.Show(() => log.Add("closed"));
        List<float> sizes = [box.window!.Transform.LocalScale.X];
        for (int i = 0; i < 6; i++)
        {
            // Neither the tap nor Hide may have any effect while the box grows. Its size goes from
            // 90 to 100 percent in steps of 2.
            box.OKButtonTapped();
            box.Hide();
            World.Frame();
            sizes.Add(box.window.Transform.LocalScale.X);
        }

        Assert.Equal([90, 90, 92, 94, 96, 98, 100], sizes.Select(size => (int)MathF.Round(size * 100)));
        Assert.Empty(log);
        Assert.Equal(30, box.window.Transform.Area.AnchoredPosition.Y);

        // The back key and two taps are three answers in a row, of which just one may count.
        World.Device.ReleaseBack();
        World.Frame();
        box.OKButtonTapped();
        box.OKButtonTapped();
        World.Run(10);
        Assert.Equal(["ok"], log);
        // The closing callback comes one frame later than the ten before it, when the box has
        // finished shrinking and is destroyed.
        World.Run(1);
        Assert.Equal(["ok", "closed"], log);
        // The variable still holds a reference. It is the overloaded comparison that tells a
        // destroyed box as null.
        Assert.True(box == null);
    }

    [Fact]
    public void A_box_that_must_not_close_answers_once_and_stays()
    {
        MessagePopup box = Create(new MessagePopupOptions { okButtonDelegate = () => log.Add("ok"), dontClose = true });
        box.Show(null);
        World.Run(6);
        box.OKButtonTapped();
        box.OKButtonTapped();
        World.Run(20);
        Assert.Equal(("ok", true), (string.Join(' ', log), box.Object.Active));
    }

    [Theory]
    [InlineData(MessagePopupOptions.Style.OK, "text", "title", "Title Message OK")]
    [InlineData(MessagePopupOptions.Style.OK, "text", null, "Message OK")]
    [InlineData(MessagePopupOptions.Style.YESNO, null, "", "Title Yes No")]
    public void A_box_shows_what_it_was_given(MessagePopupOptions.Style style, string? message, string? title, string expected)
    {
        MessagePopup box = MessagePopup.Create(message, title, new MessagePopupOptions { style = style });
        // A title of null hides that part, while an empty one keeps it.
        Assert.Equal(expected, string.Join(' ', box.window!.Children.Where(part => part.Active)));
    }

    /// <summary>The back key is let go three times. Before the third time, the action is allowed anew.</summary>
    [Theory]
    [InlineData(true, true, "act, act")]
    [InlineData(false, true, "act, act, act")]
    [InlineData(true, false, "quit")]
    public void The_back_key_does_what_it_was_told_or_asks_whether_to_quit(bool once, bool hasAction, string expected)
    {
        AndroidBackKeyHandler handler = World.Add(new SceneObject("Handler")).Add<AndroidBackKeyHandler>();
        handler.BackKeyAction = hasAction ? () => log.Add("act") : null;
        World.Device.Quit = () => log.Add("quit");
        for (int i = 0; i < 3; i++)
        {
            if (i != 1)
            {
                // Setting it again before the third press allows the action anew, so with once the
                // second press is the only one ignored.
                handler.CallOnce = once;
            }

            World.Device.ReleaseBack();
            World.Run(1);
        }

        // A box that asks about quitting needs these frames to finish growing, or it would ignore
        // the tap below.
        World.Run(20);
        // Three presses must not pile up three boxes.
        Assert.Equal(hasAction ? 0 : 1, Popup.NumActive);
        World.Find<MessagePopup>()?.OKButtonTapped();
        Assert.Equal(expected, string.Join(", ", log));
    }

    private static MessagePopup Create(MessagePopupOptions options) => MessagePopup.Create("text", null, options);
}
