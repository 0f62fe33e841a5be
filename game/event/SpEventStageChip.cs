/*
 * Shows one floor of an event and starts it when pressed. The start step calls Show, which on its
 * first run fills in number, lock and button through UpdateView. A press hands the record to
 * SpEventManager, which switches the scene.
 */
using System.Globalization;
using Tamsel.Data;

namespace Tamsel;

/// <summary>One floor on the map of an event.</summary>
public sealed class SpEventStageChip : SceneComponent
{
    public SpEventLevelData? data;

    /// <summary>Lies over a chip that has no floor.</summary>
    public SceneObject lockOverlay = null!;
    public Button button = null!;
    public Label text = null!;
    public SceneObject selector = null!;

    /// <summary>Shows what kind of puzzle waits there.</summary>
    public Image image = null!;

    /// <summary>Its height on the canvas.</summary>
    public float Size = 148;

    /// <summary>
    /// Set by UpdateView, so later calls of Show leave the look alone. A record changed after that
    /// needs its own call of UpdateView.
    /// </summary>
    private bool isInit;

    public bool IsCurrentInScreen { get; private set; }

    public bool IsSelected { get; private set; }

    public void OnButtonPressed()
    {
        if (data is not null)
        {
            SoundManager.Instance.PlaySE("Select");
            SpEventManager.Instance.StartLevel(data);
        }
    }

    public void Show()
    {
        Object.Active = IsCurrentInScreen = true;
        if (!isInit)
        {
            UpdateView();
        }
    }

    public void Hide() => Object.Active = IsCurrentInScreen = false;

    public void UpdateView()
    {
        isInit = true;
        text.Text = data?.stage.ToString(CultureInfo.InvariantCulture) ?? "";
        (lockOverlay.Active, button.Interactable) = (data is null, data is not null);
    }

    public bool IsInScreen()
    {
        (float y, float half) = (Transform.Position.Y, Size * Transform.Scale.Y / 2);
        // Position is taken as the chip's middle. At scale 1 half is 74, so a chip at -74 still
        // counts and one at -75 does not.
        return y + half >= 0 && y - half < World.ScreenSize.Y;
    }

    public void Select() => selector.Active = IsSelected = true;

    protected override void StartStep() => Show();
}
