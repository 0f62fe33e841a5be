using Quorvik.UI;

namespace Tamsel;

/// <summary>Tells what stars are good for, and asks whether a level still hides one that was found.</summary>
public sealed class StarInfoPopup : Popup
{
    public SceneObject checkmark = null!;

    private bool startState;

    public override void Show(Action? callback)
    {
        base.Show(callback);
        checkmark.Active = startState = User.Instance.IsSetStarFoundLevelToNormal;
    }

    public void OnPressSettings()
    {
        checkmark.Active = !checkmark.Active;
        User.Instance.SetStarFoundLevelToNormal(checkmark.Active);
        SoundManager.Instance.PlaySE(checkmark.Active ? "Select" : "Select2");
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        User.Instance.IsStarLevelSettingChanged |= User.Instance.IsSetStarFoundLevelToNormal != startState;
        Object.Destroy();
    }
}
