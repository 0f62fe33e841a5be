/*
 * Keeps one hint button in step with the player's record and counts the time until it should
 * pulse. UIManager calls Init when a level is set up and again on a refresh, which sets price and
 * look and restarts the count. FrameStep then adds up frame time and switches the blinker on,
 * while UpdateView can only switch it off. A press goes back to the manager, which shows the hint
 * or asks first.
 */
using System.Globalization;
using Tamsel.Data;

namespace Tamsel;

/// <summary>Offers one of the two hints, the second one after the first, and begins to pulse when the player has been stuck for a while.</summary>
public sealed class HintButton : SceneComponent
{
    /// <summary>Which hint, 1 or 2.</summary>
    public int id = 1;
    public HintButtonBlinker blinker = null!;
    public SceneObject checkMark = null!;
    public SceneObject priceTag = null!;
    public Image gemIcon = null!;
    public Label textPrice = null!;
    public Button button = null!;
    public SceneObject cover = null!;
    public Color activeTextColor;
    public Color inactiveTextColor;
    public Color gemInactiveColor;

    private UIManager manager = null!;
    private UserLevelData? data;
    private float time;
    private bool disableBlink;

    public int price { get; private set; }

    /// <summary>
    /// With UseHintState at 1 the first button is bought and the second open; at 0 the second is
    /// still closed.
    /// </summary>
    private bool IsBought => data!.UseHintState >= id;

    public void Init(UserLevelData _data, UIManager _manager)
    {
        (data, manager, time) = (_data, _manager, 0);
        bool isFree = Config.IsFreeHintLevel1 && data.stage == 1;
        price = isFree ? 0 : id == 1 ? Config.HintPrice1 : Config.HintPrice2;
        textPrice.Text = isFree
            ? MessageManager.Instance.GetMessage((int)Common.MessageId.Free)
            : price.ToString(CultureInfo.InvariantCulture);
        textPrice.Align = isFree ? Anchor.Center : Anchor.Right;
        gemIcon.Object.Active = !isFree;
        UpdateView();
    }

    public void UpdateView()
    {
        bool isOpen = data!.UseHintState >= id - 1;
        checkMark.Active = IsBought;
        priceTag.Active = !IsBought;
        button.Interactable = isOpen;
        cover.Active = !isOpen;
        textPrice.Color = isOpen ? activeTextColor : inactiveTextColor;
        gemIcon.Color = isOpen ? Color.White : gemInactiveColor;
        if (IsBought || !isOpen)
        {
            Blink(false);
        }
    }

    public void Blink(bool on) => blinker.Object.Active = on;

    /// <summary>It never pulses again in this scene.</summary>
    public void StopBlink()
    {
        Blink(false);
        // Init leaves this flag alone, so a later refresh restarts the count but not the pulse.
        disableBlink = true;
    }

    public void OnPressButton() => manager.OnPressHintButton(id);

    protected override void FrameStep()
    {
        // No time is counted while the button is closed, so the second hint's wait begins only
        // once the first is bought.
        if (data is null || disableBlink || !button.Interactable || IsBought || blinker.Object.Active)
        {
            return;
        }

        time += World.FrameTime;
        if (time >= (id == 1 ? Config.HintBlinkTime1 : Config.HintBlinkTime2))
        {
            Blink(true);
        }
    }
}
