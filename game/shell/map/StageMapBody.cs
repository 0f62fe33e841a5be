using Quorvik.UI;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>The map of a season, which is scrolled behind the bar. Levels may hide things in it that close it again.</summary>
public abstract class StageMapBody : SceneComponent
{
    /// <summary>All that scrolls. The road begins at its lower edge.</summary>
    public SceneObject map = null!;
    public Label textSeasonBanner = null!;
    public Label? textSeasonButtonLabel;

    /// <summary>Behind black clouds the world is not free yet. The map of an event has neither clouds nor another season.</summary>
    public SceneObject? blackCloud;
    public SceneObject? whiteCloud;

    /// <summary>How far below the middle of the screen a stage is shown.</summary>
    public float offsetY;

    private const float screenY = Canvas.Height;
    private const float KeySpeed = 2;

    /// <summary>The popup it lies in. The map of an event has none.</summary>
    private StageMap? stageMap;

    public virtual void Init(StageMap stageMap) => this.stageMap = stageMap;

    public StageMap? GetStageMap() => stageMap;

    public void ScrollTo(Transform rect) => Scroll((screenY / 2) - offsetY - rect.Area.AnchoredPosition.Y);

    public void ScrollToTop() => Scroll(-map.Transform.Area.Size.Y);

    public void ScrollToBottom() => Scroll(0);

    public void HideMap() => stageMap?.Hide();

    public void HideMapNoSound() => stageMap?.HideNoSound();

    protected void SetLabels(string season, string otherSeason)
    {
        MessageManager messages = MessageManager.Instance;
        string word = messages.GetMessage((int)MessageId.Season);
        messages.SetMessage(textSeasonBanner, $"{word} {season}");
        messages.SetMessage(textSeasonButtonLabel!, $"{word} {otherSeason}");
    }

    protected void SetFree(bool isFree) => (blackCloud!.Active, whiteCloud!.Active) = (!isFree, isFree);

    protected void SwitchMap(int season)
    {
        SoundManager.Instance.PlaySE("SwitchOn");
        stageMap?.SwitchMap(season);
    }

    /// <summary>Arrow keys and gamepads scroll too, while no dialog lies over the map.</summary>
    protected override void FrameStep()
    {
        if ((Popup.NumActive > 0 ? Popup.ActiveList[^1] : null) == stageMap)
        {
            Get<ScrollView>()!.Speed -= new Vector2(0, World.Device.Stick.Y * KeySpeed);
        }
    }

    /// <summary>Moves the map at once, but never so far that the screen is empty at one end.</summary>
    private void Scroll(float y)
    {
        map.Get<UIAspectFitter>()!.UpdateScale();
        Area area = map.Transform.Area;
        float scale = map.Transform.LocalScale.Y;
        area.AnchoredPosition = new Vector2(0, Math.Clamp(y * scale, screenY - (area.Size.Y * scale), 0));
        Get<ScrollView>()!.Speed = Vector2.Zero;
    }
}
