using Quorvik.UI;

namespace Quorvik.Module;

/// <summary>Answers the back key when no popup is open: it closes what the level has opened, does what it was told, or asks whether
/// to quit.</summary>
public sealed class AndroidBackKeyHandler : SceneComponent
{
    /// <summary>The message that asks; below 0 it is the built-in question.</summary>
    public int ApplicationQuitMessageId = -1;

    private const string DefaultQuitMessage = "QUIT GAME?";

    private int numCalled;

    public Action? BackKeyAction { get; set; }

    /// <summary>Whether the action runs once only. Setting it allows another run.</summary>
    public bool CallOnce
    {
        get;
        set => (field, numCalled) = (value, 0);
    }

    = true;

    /// <param name="callback">Called when he has answered.</param>
    public void ShowApplicationQuitDialog(Action? callback = null)
    {
        MessagePopupOptions options = new() { style = MessagePopupOptions.Style.YESNO, okButtonDelegate = World.Device.Quit };
        MessagePopup question = ApplicationQuitMessageId < 0
            ? MessagePopup.Create(DefaultQuitMessage, null, options)
            : MessagePopup.Create(ApplicationQuitMessageId, options);
        question.Show(callback);
    }

    protected override void FrameStep()
    {
        if (InputManager.Instance is not { IsBackKeyTouch: true } || Popup.NumActive > 0)
        {
            return;
        }

        if (World.FindAll<IBackKeyTarget>() is [.., { } front])
        {
            front.OnBackKey();
        }
        else if (BackKeyAction is null)
        {
            ShowApplicationQuitDialog();
        }
        else if (!CallOnce || numCalled++ == 0)
        {
            BackKeyAction();
        }
    }
}
