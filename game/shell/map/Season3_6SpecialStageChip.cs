using Tamsel.Data;

namespace Tamsel;

/// <summary>A companion's tale on the map of season 3. In one level the companions themselves are called to places on the map.</summary>
public sealed class Season3_6SpecialStageChip : SceneComponent, IDragHandler
{
    /// <summary>The number of the tale.</summary>
    public int id;

    /// <summary>The companions, in the order of their tales.</summary>
    public List<SceneObject> images = [];
    public SceneObject lockIcon = null!;

    /// <summary>Crowns a tale that has been played to its end.</summary>
    public SceneObject iconOn = null!;
    public SceneObject selector = null!;
    public Button button = null!;

    /// <summary>Whether it is the head of the tale's own popup.</summary>
    public bool IsInPopup;

    private const float snapDetectLen = 80;
    private const int FadeFrames = 60;

    private List<LuciferLevelMapTarget> targets = [];
    private Box moveRange;

    private static Level Level => GameController.Instance.level;

    private static IGathering Gathering => (IGathering)Level;

    private Area Area => Transform.Area;

    void IDragHandler.OnBeginDrag(PointerEvent touch) => Object.Parent = Object.Parent; // in front of all others

    void IDragHandler.OnDrag(PointerEvent touch)
    {
        Vector3 scale = Object.Parent!.Transform.Scale;
        Vector2 half = Area.Size / 2;
        Vector2 place = Area.AnchoredPosition + (touch.Delta / new Vector2(scale.X, scale.Y));
        Area.AnchoredPosition = Vector2.Clamp(place, moveRange.Min + half, moveRange.Max - half);
    }

    /// <summary>Near a free place it stays there. Elsewhere it lies where it was dropped.</summary>
    void IDragHandler.OnEndDrag(PointerEvent touch)
    {
        LuciferLevelMapTarget target = targets.MinBy(DistanceTo)!;
        if (target.chip is null && DistanceTo(target) <= snapDetectLen)
        {
            SetSlot(target);
            if (targets.TrueForAll(other => other.chip is not null))
            {
                StartRoutine(CoCompleteLuciferLevel());
            }
            else
            {
                Level.PlaySEInList("Connected");
            }
        }
    }

    public void Init(Season3_6SpecialStageData data)
    {
        id = data.id;
        for (int i = 0; i < images.Count; i++)
        {
            images[i].Active = i + 1 == id;
        }

        bool isUnlocked = data.IsUnlocked();
        lockIcon.Active = !isUnlocked;
        iconOn.Active = data.IsComplete();
        button.Interactable = isUnlocked && !IsInPopup;
    }

    /// <param name="id">The number of the tale.</param>
    /// <param name="targets">The places to which companions may be called.</param>
    /// <param name="moveRange">The part of the map on which they can walk.</param>
    public void Place(int id, List<LuciferLevelMapTarget> targets, Box moveRange) => (this.id, this.targets, this.moveRange) = (id, targets, moveRange);

    public void Select(bool on) => selector.Active = on;

    public void OnButtonPressed() => StageMap.ShowSeason3_6SpecialPopup(LevelMaster.Instance.season3_6SpecialDb.GetData(id)!);

    public void SetSlot(LuciferLevelMapTarget target)
    {
        target.chip = this;
        target.path.Active = true;
        Area.AnchoredPosition = target.Transform.Area.AnchoredPosition;
        Select(true);
        Gathering.slotCharacterIds[targets.IndexOf(target)] = id;
        Enabled = false;
    }

    /// <summary>Companions who were called before the map was closed are still there.</summary>
    protected override void StartStep()
    {
        Enabled = !IsInPopup && LuciferLevelCoverButton.IsGathering; // otherwise the map is dragged
        if (IsInPopup)
        {
            return;
        }

        Init(LevelMaster.Instance.season3_6SpecialDb.GetData(id)!);
        if (Enabled)
        {
            button.Interactable = false;
            int slot = Gathering.slotCharacterIds.IndexOf(id);
            if (slot >= 0)
            {
                SetSlot(targets[slot]);
            }
        }
    }

    private float DistanceTo(LuciferLevelMapTarget target) =>
        Vector2.Distance(Area.AnchoredPosition, target.Transform.Area.AnchoredPosition);

    private IEnumerator CoCompleteLuciferLevel()
    {
        Level.PlaySEInList("ConnectComplete");
        InputManager.Instance.EnableAllInput(false); // until the fade is dark; a map that is closed now would take this routine along
        World.TimeScale = 1;
        yield return 0.5f;
        Fader.Fade(FadeFrames, () =>
        {
            IGathering gathering = Gathering;
            Object.GetAbove<StageMapBody>()!.HideMapNoSound();
            gathering.BackFromMap();
        });
    }
}
