using Quorvik.UI;

namespace Tamsel;

/// <summary>Travellers cross a bridge by night, one or two at a time and always with the one torch, at the pace of the slower. All must be over
/// before the minutes run out, or the level fails. The far side is to the left, where they walk off in the end.
/// <para>A scene begins with <c>use="BridgeAndTorch"</c> and adds: <see cref="StartTime"/>; in the part <c>Folk</c> the travellers
/// (<c>use="Traveller"</c>) and the <see cref="goalPoses"/>; the places and pictures of the parts <c>NearEnd</c>, <c>FarEnd</c>, <c>Place0</c> to
/// <c>Place3</c>, <c>Go</c>, <c>Back</c>, <c>Light</c> with <c>Blaze</c>, and <c>Minutes</c>.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Misplaced", "Crossing", "Late" when the minutes are gone, "Across" when the last one is over,
/// and "Solved" when all have left. Level 56 is an example.</para></summary>
public sealed class CrossingBridgePuzzle : SceneComponent
{
    /// <summary>The minutes that there are for all crossings.</summary>
    public int StartTime = 15;

    public AnimationNumber RemainTime = null!;
    public TapAndAction goButton = null!;
    public TapAndAction backButton = null!;

    /// <summary>The parent of those who cross.</summary>
    public SceneObject torch = null!;

    /// <summary>The parent of those who rest, and of the <see cref="goalPoses"/>.</summary>
    public SceneObject world = null!;

    /// <summary>The places of the torch at the two ends of the bridge.</summary>
    public Transform startPoint = null!;
    public Transform endPoint = null!;

    /// <summary>Where travellers rest on the far side, in the order in which these are taken.</summary>
    public List<Transform> goalPoses = [];

    /// <summary>The flame, which goes out when all are over.</summary>
    public SceneObject fire = null!;

    /// <summary>On a bridge that is too narrow for two abreast: how far one walks behind the other.</summary>
    public float fileGap;

    /// <summary>Who flies after the travellers when they have left.</summary>
    public SceneObject? flyingUnits;

    private const float SecondsPerMinute = 0.5f;
    private const float LineUpSeconds = 0.2f;
    private const float OffStageX = -12;

    public List<CrossingBridgeUnit> units { get; private set; } = [];

    public List<CrossingBridgePutPlace> places { get; private set; } = [];

    /// <summary>Whether the torch is on the start side.</summary>
    public bool IsStartSide { get; private set; } = true;

    /// <summary>Whether somebody waits to cross.</summary>
    public bool IsUnitOnBridge => OpenPlaces.Any(place => place.unit is not null);

    private IEnumerable<CrossingBridgePutPlace> OpenPlaces => places.Where(place => place.IsStartSide == IsStartSide);

    private static Level level => GameController.Instance.level;

    // Finger: from drags to places.

    public void OnStartUnitDrag(CrossingBridgeUnit u)
    {
        OpenPlaces.FirstOrDefault(place => place.unit == u)?.unit = null;
        UpdateButton();
    }

    /// <summary>Gives a traveller the free place on which he is let go, and returns whether there is one.</summary>
    public bool OnEndUnitDrag(CrossingBridgeUnit u)
    {
        if (OpenPlaces.FirstOrDefault(place => place.unit is null && place.col.Bounds.Contains(u.Transform.Position)) is not { } free)
        {
            return false;
        }

        free.unit = u;
        u.Transform.Position = free.Transform.Position;
        UpdateButton();
        SoundManager.Instance.PlaySE("Switch3");
        return true;
    }

    public void OnPressGoButton() => Depart(goButton, isGo: true);

    public void OnPressBackButton() => Depart(backButton, isGo: false);

    // Rules: sides and numbers only.

    public bool IsUnitAtGoal(int pos) => units.Exists(unit => !unit.IsStartSide && unit.positionId == pos);

    /// <summary>The first resting place on the far side that is free, or else the very first.</summary>
    public int GetFreeGoalPos() => Enumerable.Range(0, goalPoses.Count).FirstOrDefault(pos => !IsUnitAtGoal(pos));

    // View: the crossing and its ends.

    /// <summary>Lets the player choose who crosses from the side where the torch now is.</summary>
    public void StartCrossing(bool isStartSide)
    {
        IsStartSide = isStartSide;
        goButton.Object.Active = backButton.Object.Active = false;
        places.ForEach(place => (place.unit, place.Object.Active) = (null, place.IsStartSide == isStartSide));
        units.ForEach(unit => unit.IsInactive = unit.IsStartSide != isStartSide);
    }

    public void UpdateButton() => (IsStartSide ? goButton : backButton).Object.Active = IsUnitOnBridge;

    protected override void StartStep()
    {
        RemainTime.SetNumber(StartTime, false);
        units = Object.GetAllBelow<CrossingBridgeUnit>();
        units.ForEach(unit => unit.InitGame(this));
        places = Object.GetAllBelow<CrossingBridgePutPlace>(hiddenToo: true);
        (goButton.action, backButton.action) = (OnPressGoButton, OnPressBackButton);
        torch.Transform.Position = startPoint.Position;
        StartCrossing(true);
    }

    private void Depart(TapAndAction button, bool isGo)
    {
        if (IsUnitOnBridge)
        {
            button.Object.Active = false;
            StartRoutine(CoCrossing(isGo));
        }
    }

    private IEnumerator CoCrossing(bool isGo)
    {
        level.SetInputState(false);
        level.PlaySEInList("Start");
        level.Announce("Crossing");
        List<CrossingBridgeUnit> group = [.. OpenPlaces.Select(place => place.unit).OfType<CrossingBridgeUnit>()];
        places.ForEach(place => place.Object.Active = false);
        group.ForEach(unit => unit.Object.Parent = torch);
        group.ForEach(unit => unit.Act("Walk"));

        int needed = group.Max(unit => unit.Time);
        int minutes = Math.Min(needed, RemainTime.value);
        (Vector3 from, Vector3 to) = isGo ? (startPoint.Position, endPoint.Position) : (endPoint.Position, startPoint.Position);
        if (fileGap > 0 && group.Count == 2)
        {
            yield return CoLineUp(group[0].Transform, group[1].Transform, Vector3.Normalize(to - from) * fileGap / 2);
            level.SortUnits();
        }

        yield return CoWalk(from, Vector3.Lerp(from, to, (float)minutes / needed), minutes);
        group.ForEach(unit => unit.Act("Default"));
        if (minutes < needed)
        {
            level.FailAfter("Late");
            yield break;
        }

        level.PlaySEInList("Goal");
        group.ForEach(unit => unit.Arrive(isStartSide: !isGo));
        level.SortUnits();
        StartCrossing(!isGo);
        if (units.TrueForAll(unit => !unit.IsStartSide))
        {
            StartRoutine(CoComplete());
        }
        else if (RemainTime.value > 0)
        {
            level.SetInputState(true);
        }
        else
        {
            level.FailAfter("Late");
        }
    }

    private static IEnumerator CoLineUp(Transform first, Transform second, Vector3 step)
    {
        (Vector3 a, Vector3 b) = (first.LocalPosition, second.LocalPosition);
        Vector3 middle = (a + b) / 2;
        return GameController.Instance.CoTimeAction(LineUpSeconds, progress =>
        {
            float t = MathF.Min(progress, 1);
            (first.LocalPosition, second.LocalPosition) = (Vector3.Lerp(a, middle + step, t), Vector3.Lerp(b, middle - step, t));
        });
    }

    /// <summary>Moves the torch, and counts the minutes down aloud.</summary>
    private IEnumerator CoWalk(Vector3 from, Vector3 to, int minutes)
    {
        int startTime = RemainTime.value;
        return GameController.Instance.CoTimeAction(minutes * SecondsPerMinute, progress =>
        {
            float t = MathF.Min(progress, 1);
            torch.Transform.Position = Vector3.Lerp(from, to, t);
            int left = startTime - (int)(minutes * t);
            if (left < RemainTime.value)
            {
                RemainTime.SetNumber(left, false);
                level.PlaySEInList("Clock");
            }
        });
    }

    private IEnumerator CoComplete()
    {
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        places.ForEach(place => place.Object.Active = false);
        level.Announce("Across");
        yield return 0.5f;

        fire.Active = RemainTime.Object.Active = false;
        units.ForEach(unit => unit.balloon.Active = false);
        yield return 1f;

        units.ForEach(unit => unit.TurnToLeave(OffStageX));
        yield return GameController.Instance.CoTimeAction(1, t =>
            units.ForEach(unit => unit.Transform.LocalPosition = Vector3.Lerp(unit.myStartPos, unit.myGoalPos, MathF.Min(t, 1))));
        units.ForEach(unit => unit.Object.Active = false);

        if (flyingUnits is { } flock)
        {
            flock.Active = true;
            level.PlaySEInList("Wing");
            level.PlaySEInList("Bird");
            Vector3 start = flock.Transform.LocalPosition;
            yield return GameController.Instance.CoTimeAction(3, t =>
                flock.Transform.LocalPosition = Vector3.Lerp(start, start with { X = OffStageX }, MathF.Min(t, 1)));
            flock.Active = false;
        }

        level.CompleteAfter("Solved");
    }
}
