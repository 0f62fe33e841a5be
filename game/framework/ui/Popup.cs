using Platform.Input;

namespace Quorvik.UI;

/// <summary>A dialog: it is shown over everything else, the back key closes the one shown last, and whoever has opened it hears of
/// its end.</summary>
public class Popup : SceneComponent, IDialog
{
    /// <summary>The effects that it opens and closes with.</summary>
    public string? seOpen = "Select";
    public string? seClose = "Close";

    private bool isHiding;

    /// <summary>All that are shown, the last one in front.</summary>
    public static IReadOnlyList<Popup> ActiveList => Shown;

    public static int NumActive => Shown.Count;

    /// <summary>Called once, when it has closed.</summary>
    protected Action? callback { get; set; }

    private static List<Popup> Shown => World.Current.Own<List<Popup>>();

    /// <summary>Makes a popup from its template. It waits to be shown.</summary>
    public static T Create<T>(string path)
        where T : Popup => ResourceManager.LoadAndInstantiate(path, useCache: true).Get<T>()!;

    public static void CloseAll() => World.Current.FindAll<Popup>().ForEach(popup => popup.Hide());

    public void Show() => Show(null);

    /// <param name="callback">Called once, when it has closed.</param>
    public virtual void Show(Action? callback)
    {
        this.callback = callback;
        Object.Active = true;
        isHiding = false;
        SoundManager.Instance?.PlaySE(seOpen);
    }

    public virtual void Hide()
    {
        if (!isHiding)
        {
            isHiding = true;
            SoundManager.Instance?.PlaySE(seClose);
            OnClosed();
        }
    }

    public void SetOpenSound(string? soundName) => seOpen = soundName;

    protected virtual void OnClosed()
    {
        Action? closed = callback;
        callback = null;
        closed?.Invoke();
        Object.Active = false;
    }

    protected virtual void OnBackKeyPressed() => Hide();

    protected override void EnableStep()
    {
        Shown.Add(this);
        World.Device.ShowsDialog = true;
    }

    protected override void DisableStep()
    {
        Shown.Remove(this);
        World.Device.ShowsDialog = NumActive > 0;
    }

    protected override void FrameStep() => UpdateBackkeyState();

    /// <summary>One press of the key closes one popup, also if another one is the last then.</summary>
    protected void UpdateBackkeyState()
    {
        if (InputManager.Instance is { IsBackKeyTouch: true } input && ActiveList[^1] == this)
        {
            input.IsBackKeyTouch = false;
            OnBackKeyPressed();
        }
    }
}
