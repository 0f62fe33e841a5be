namespace Quorvik.UI;

/// <summary>Shows popups one after the other.</summary>
public sealed class PopupList
{
    private readonly Queue<Popup> list = new();
    private Action? callback;

    public void Add(Popup popup) => list.Enqueue(popup);

    public bool IsPopup() => list.Count > 0;

    /// <param name="callback">Called when the last one has closed.</param>
    public void Show(Action? callback)
    {
        this.callback = callback;
        ShowPopup();
    }

    private void ShowPopup()
    {
        if (list.TryDequeue(out Popup? popup))
        {
            popup.Show(ShowPopup);
        }
        else
        {
            callback?.Invoke();
        }
    }
}
