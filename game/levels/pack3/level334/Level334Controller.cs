namespace Tamsel;

/// <summary>The last chest. It trembles until somebody stands on each pedestal, and only then can its wheels be turned. The level needs the sounds
/// "Switch", "Open" and "Heart", and its ending is announced as "Bliss".</summary>
public sealed class Level334Controller : SceneComponent
{
    /// <summary>The left pedestal and the right one.</summary>
    public List<Level334Switch> switches = [];

    /// <summary>What hides the plate above each pedestal while nobody stands there.</summary>
    public List<SceneObject> covers = [];
    public ObjectShakeHandler shakeHandler = null!;
    public Level334Chest chest = null!;
    public BoxCollider worldChestCol = null!;
    public SpriteRenderer worldChest = null!;
    public Sprite worldChestOpen = null!;

    /// <summary>Shown at the end. Something in it has the state "Show".</summary>
    public SceneObject heart = null!;

    /// <summary>Has the state "Pray".</summary>
    public SimpleAnimationController charlotteAnim = null!;
    public Level334Pattern pattern = null!;
    public BoxCollider patternColR = null!;
    public BoxCollider patternColL = null!;

    private const int EndingMessage = 60207;

    protected override string? Mistake => switches.Count != 2 || covers.Count != 2 ? $"{Object} needs two pedestals, and a cover for each" : null;

    private static Level level => GameController.Instance.level;

    public bool EnableOpenChest() => switches.TrueForAll(pedestal => pedestal.unit is not null);

    public void StartDrag(Level334Unit unit)
    {
        int place = switches.FindIndex(pedestal => pedestal.unit == unit);
        if (place >= 0)
        {
            switches[place].RemoveUnit();
            covers[place].Active = true;
            UpdateShake();
        }
    }

    /// <summary>Returns whether an empty pedestal takes the figure.</summary>
    public bool EndDrag(Level334Unit unit)
    {
        int place = switches.FindIndex(pedestal => pedestal.unit is null && pedestal.col.Bounds.Contains(unit.Transform.Position));
        if (place >= 0)
        {
            switches[place].SetUnit(unit);
            unit.Transform.Position = switches[place].Transform.Position;
            unit.Transform.LocalRotation = place == 0 ? Quaternion.Identity : Quaternion.CreateFromYawPitchRoll(MathF.PI, 0, 0);
            covers[place].Active = false;
            level.PlaySEInList("Switch");
        }

        UpdateShake();
        return place >= 0;
    }

    public void UpdateShake() => shakeHandler.Enabled = !EnableOpenChest();

    public void Complete() => StartRoutine(CoComplete());

    protected override void FrameStep()
    {
        if (chest.IsShowing || pattern.IsShowing)
        {
            return;
        }

        if (level.IsTouchObject(worldChestCol))
        {
            chest.Show();
        }
        else if (level.IsTouchObject(patternColL) && switches[0].unit is not null)
        {
            pattern.Show(isR: false);
        }
        else if (level.IsTouchObject(patternColR) && switches[1].unit is not null)
        {
            pattern.Show(isR: true);
        }
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        level.Announce("Bliss");
        worldChest.Sprite = worldChestOpen;
        heart.Active = true;
        heart.GetBelow<SimpleAnimationController>()!.PlayAnimSimple("Show");
        level.PlaySEInList("Heart");
        yield return 2f;
        charlotteAnim.PlayAnimSimple("Pray");
        yield return 1f;
        level.CompleteSpecial(EndingMessage);
    }
}
