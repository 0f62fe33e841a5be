/*
 * Builds a modal box from a template, fills in its texts and buttons, and runs it through a small
 * state machine that opens, waits, closes and destroys it. The Create overloads end in Init, after
 * which the caller calls Show. FrameStep then scales the window until EndAnimation moves the state
 * on. A button tap goes through Answer, which runs the stored delegate and then Hide. Hide only
 * starts the shrinking; OnClosed and the destruction follow when that has ended.
 */
namespace Quorvik.UI;

/// <summary>A box with a text that must be answered: the back key does not close it. It is used once.</summary>
public sealed class MessagePopup : Popup
{
    public SceneObject? window;
    public Label? messageText;
    public Label? titleText;
    public SceneObject? buttonOK;
    public SceneObject? buttonYES;
    public SceneObject? buttonNO;
    public Image? overlay;

    private const string TEMPLATE_PATH = "Popup/MessagePopup";

    private Action? okButtonDelegate;
    private Action? cancelButtonDelegate;
    /// <summary>
    /// While this is set, Hide does nothing, even when called from code; the buttons still run
    /// their delegates.
    /// </summary>
    private bool dontClose;
    private State state = State.Nom;
    private float startScale;
    private float endScale;
    private int currentFrame;
    private int targetFrame;

    private enum State
    {
        Opening,
        Nom,
        Closing,
        Closed,
    }

    /// <summary>Makes a box that waits to be shown.</summary>
    /// <param name="message">What it says.</param>
    /// <param name="title">Its title; none if it is null.</param>
    /// <param name="options">Without them it has one button that closes it.</param>
    public static MessagePopup Create(string? message, string? title, MessagePopupOptions? options)
    {
        MessagePopup popup = Create<MessagePopup>(TEMPLATE_PATH);
        popup.Init(message, title, options ?? new MessagePopupOptions());
        return popup;
    }

    public static MessagePopup Create(int messageId, MessagePopupOptions? options) => Create(Find(messageId), null, options);

    public static MessagePopup Create(int messageId, int titleId, MessagePopupOptions? options) =>
        Create(Find(messageId), Find(titleId), options);

    public override void Show(Action? callback)
    {
        base.Show(callback);
        Animate(State.Opening, 5, 0.9f, 1);
    }

    /// <summary>The box shrinks first, and is gone then.</summary>
    public override void Hide()
    {
        if (state == State.Nom && !dontClose)
        {
            SoundManager.Instance?.PlaySE(seClose);
            Animate(State.Closing, 10, 1, 0.8f);
        }
    }

    public void OKButtonTapped() => Answer(ref okButtonDelegate);

    public void CancelButtonTapped() => Answer(ref cancelButtonDelegate);

    protected override void FrameStep()
    {
        if (state is State.Opening or State.Closing)
        {
            // The cast matters: as integers, 3 / 5 would be 0 and the box would jump at the end.
            window!.Transform.LocalScale = new Vector3(float.Lerp(startScale, endScale, (float)currentFrame / targetFrame));
            // Compares before counting up, so the end scale is drawn too: 5 frames take six steps,
            // 0/5 to 5/5.
            if (currentFrame++ == targetFrame)
            {
                EndAnimation();
            }
        }
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        Object.Destroy();
    }

    /// <summary>
    /// An id without a text gives an empty string, not null, so a title looked up this way keeps
    /// its label active.
    /// </summary>
    private static string Find(int messageId) => MessageManager.Instance?.GetMessage(messageId) ?? "";

    private static void Write(Label label, string? text)
    {
        // Null switches the label off; an empty string leaves it on.
        label.Object.Active = text is not null;
        if (MessageManager.Instance is { } messages)
        {
            messages.SetMessage(label, text ?? "");
        }
        else
        {
            label.Text = text ?? "";
        }
    }

    private void Init(string? message, string? title, MessagePopupOptions options)
    {
        Write(messageText!, message);
        Write(titleText!, title);
        // Adds to the position the template gave, so a second call would shift the window again.
        window!.Transform.Area.AnchoredPosition += new Vector2(0, options.offsetY);
        overlay!.Color = new Color(0, 0, 0, options.overrayAlpha);
        (okButtonDelegate, cancelButtonDelegate, dontClose) = (options.okButtonDelegate, options.cancelButtonDelegate, options.dontClose);
        buttonOK!.Active = options.style == MessagePopupOptions.Style.OK;
        // Reads back the OK button's state, so that must be set first.
        buttonYES!.Active = buttonNO!.Active = !buttonOK.Active;
    }

    /// <summary>A button counts only while the box stands still.</summary>
    private void Answer(ref Action? answer)
    {
        if (state == State.Nom)
        {
            Action? chosen = answer;
            // Cleared before the call, so each delegate runs at most once, even if the box stays
            // open or the delegate taps again. If the delegate itself calls Hide, the Hide below
            // finds the state Closing and does nothing.
            answer = null;
            chosen?.Invoke();
            Hide();
        }
    }

    private void Animate(State next, int frames, float from, float to)
    {
        (state, currentFrame, targetFrame, startScale, endScale) = (next, 0, frames, from, to);
        window!.Transform.LocalScale = new Vector3(from);
    }

    private void EndAnimation()
    {
        if (state == State.Opening)
        {
            state = State.Nom;
        }
        else
        {
            state = State.Closed;
            OnClosed();
        }
    }
}
