namespace Tamsel;

/// <summary>A maze of forks, one on the stage at a time. The scene answers (<see cref="PuzzleShow"/>) with "Onward", with "Back0", "Back1" and so on
/// when the wrong way of that map has led to the start, and with "Solved".</summary>
public sealed class Level39 : Level
{
    public SpriteRenderer gargoyleL = null!;
    public SpriteRenderer gargoyleR = null!;

    /// <summary>Darkens the view between two maps.</summary>
    public Image overlay = null!;

    /// <summary>The landmark of the start map, and what stands in its place on all others.</summary>
    public SceneObject gargoyleS = null!;
    public SceneObject treeS = null!;

    public Level39Unit knightAndArcher = null!;
    public List<Level39Map> maps = [];

    /// <summary>The scenery of even maps, odd maps, the goal and the star's clearing.</summary>
    public List<SceneObject> treeTypes = [];

    public Vector3 goalPos;
    public Star star = null!;

    /// <summary>The note that points to the third way.</summary>
    public SceneObject starPaper = null!;

    private const int GoalScenery = 2;
    private const int StarScenery = 3;
    private const float FadeTime = 0.5f;
    private const float DarkTime = 0.1f;
    private const float HeightAboveStar = 2.5f;

    private bool isSwitching;
    private Color overlayColor;
    private Vector3 unitStartPos;
    private bool isFirst = true;

    public Level39Map currentMap { get; private set; } = null!;

    public void OnPressButton(bool isR)
    {
        if (!isSwitching)
        {
            StartRoutine(CoSwitchMap(isR));
        }
    }

    public void SwitchToStarMap()
    {
        if (!isSwitching)
        {
            SetInputState(false);
            StartRoutine(CoSwitchToStarMap());
        }
    }

    protected override void StartStep()
    {
        base.StartStep();
        (overlayColor, unitStartPos) = (overlay.Color, knightAndArcher.Transform.Position);
        SetMap(0);
    }

    private IEnumerator CoSwitchMap(bool isR) => CoInTheDark(() => SetMap(isR ? currentMap.rightTo : currentMap.leftTo));

    private IEnumerator CoSwitchToStarMap()
    {
        yield return CoInTheDark(SetStarMap);
        star.StartAction(0, null);
    }

    private IEnumerator CoInTheDark(Action change)
    {
        isSwitching = true;
        SoundManager.Instance.PlaySE("Plowing");
        overlay.Enabled = true;
        yield return GameController.Instance.CoTimeAction(FadeTime, Darken);
        change();
        yield return DarkTime;
        yield return GameController.Instance.CoTimeAction(FadeTime, share => Darken(1 - share));
        overlay.Enabled = false;
        isSwitching = false;
    }

    private void Darken(float share) => overlay.Color = overlayColor with { A = overlayColor.A * Math.Clamp(share, 0, 1) };

    private void SetMap(int id)
    {
        Level39Map last = currentMap;
        currentMap = maps.First(map => map.id == id);
        ShowScenery(currentMap.isGoal ? GoalScenery : id % 2);
        starPaper.Active = IsStarMode && id == 0;
        if (currentMap.isGoal)
        {
            knightAndArcher.Transform.Position = goalPos;
            this.CompleteAfter("Solved");
            return;
        }

        knightAndArcher.Transform.Position = unitStartPos;
        (gargoyleS.Active, treeS.Active) = (currentMap.isStart, !currentMap.isStart);
        (gargoyleL.Sprite, gargoyleR.Sprite) = (currentMap.leftGargoyle, currentMap.rightGargoyle);
        if (!currentMap.isStart)
        {
            this.Announce("Onward");
        }
        else if (!isFirst)
        {
            SoundManager.Instance.PlaySE("Lose");
            this.Announce($"Back{last.id}");
        }

        isFirst = false;
    }

    private void SetStarMap()
    {
        ShowScenery(StarScenery);
        gargoyleS.Active = starPaper.Active = gargoyleL.Object.Parent!.Active = gargoyleR.Object.Parent!.Active = false;
        knightAndArcher.Transform.Position = star.Transform.Position + new Vector3(0, HeightAboveStar, 0);
        star.Object.Active = true;
    }

    private void ShowScenery(int index) => treeTypes.ForEach(scenery => scenery.Active = scenery == treeTypes[index]);
}
