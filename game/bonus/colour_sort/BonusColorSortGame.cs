using Platform.Resources;
using Platform.Sounds;

namespace Tamsel;

/// <summary>The colour sort as a bonus game: its tubes are filled from a stage file, and Gordon watches.</summary>
public sealed class BonusColorSortGame : ColorSortGameController, IBonusGame<TubeState>
{
    public BonusGameLevel level = null!;

    /// <summary>The shelves with the tubes.</summary>
    public SceneObject world = null!;

    /// <summary>The height to which they rise when a third row is needed.</summary>
    public float posY12;

    /// <summary>The height of the first row among them.</summary>
    public float topShelf;

    /// <summary>From one tube to the next, and from one row to the next.</summary>
    public Vector2 spacing;

    /// <summary>The scenes of the rooms, each with a <see cref="PotionRoom"/>. Every 25 stages the bar moves on.</summary>
    public List<string> rooms = [];

    /// <summary>The boards under the upper rows.</summary>
    public List<SpriteRenderer> shelves = [];
    public ColorSortNGPanel ngPanel = null!;
    public BonusGameMage gordon = null!;
    public PourArrow arrow = null!;

    /// <summary>Teaches the gesture, while the first stage stands as it began.</summary>
    public SceneObject pointer = null!;

    /// <summary>Heard in a dead end.</summary>
    public Sound missSound = null!;

    private const int TubesOnTwoShelves = 8;
    private const int StagesInRoom = 25;

    /// <summary>The drop that stands for an empty tube.</summary>
    private static readonly Color NoColor = new(1, 1, 1, 0.25f);

    private ColorSortGameStageData stageData = null!;
    private BonusHistory<TubeState> history = null!;

    /// <exception cref="FormatException">The file is missing or damaged.</exception>
    public static ColorSortGameStageData ReadStage(Content content, int stage, Func<ColorSortGameStageData, bool> isSound) =>
        StageFile.Read(content, Common.COLORSORTGAME_FILE_PATH + stage, isSound);

    public override void Complete()
    {
        level.Announce("Default"); // his praise for the tube before must not end his joy
        gordon.Complete();
        level.CompleteStage();
        StartRoutine(CoCheer());
    }

    public override void CreateHistory()
    {
        history.CreateHistory(State);
        ShowProspects();
    }

    public override void NGPut(TestTube t1, TestTube t2)
    {
        Color TopOf(TestTube tube) => tube.liquidVolume > 0 ? GetColor(tube.TopColor()) : NoColor;
        if (t2.liquidVolume < TubeData.NumColor)
        {
            (TestTube left, TestTube right) = t1.Transform.Position.X <= t2.Transform.Position.X ? (t1, t2) : (t2, t1);
            ngPanel.Show(TopOf(left), TopOf(right));
        }

        SoundManager.Instance.PlaySE("Denied");
        gordon.Surprise();
    }

    public void SetBoardFromState(TubeState state)
    {
        SetTubes(state);
        ShowProspects();
    }

    public void OnStartSolveMode() => gordon.StartConcentrate();

    public void OnStopSolveMode()
    {
        gordon.EndConcentrate();
        ShowProspects();
        if (CheckComplete())
        {
            Complete();
        }
    }

    protected override void StartStep()
    {
        if (!level.TryLoad(() => stageData = ReadStage(World.Content, level.Stage, read => read.TubeCount <= tubes.Count && read.IsSound(colorIds.Count))))
        {
            return;
        }

        new RandomEx(level.Stage).Shuffle(colorIds);
        foreach ((int i, TestTube tube) in tubes.Index())
        {
            tube.InitData(stageData.StartState.tubes.ElementAtOrDefault(i));
        }

        tubes = tubes[..stageData.TubeCount];
        base.StartStep();
        LayOut();
        history = new BonusHistory<TubeState>(level, this, State, stageData.states);
    }

    protected override void FrameStep() =>
        pointer.Active = level.Stage == 1 && !level.IsDragging && !level.disableInput && history?.Current.IsSame(stageData.StartState) is true;

    private void SetTubes(TubeState state)
    {
        foreach ((TestTube tube, TubeData data) in tubes.Zip(state.tubes).Where(pair => !pair.First.Data.IsSame(pair.Second)))
        {
            tube.InitData(data);
            tube.UpdateLiquid();
            tube.liquid.Slosh();
        }
    }

    /// <summary>Shares the tubes evenly among the shelves of the stage's room, each row in the middle of its own.</summary>
    private void LayOut()
    {
        int rows = tubes.Count > TubesOnTwoShelves ? 3 : 2;
        SceneObject scenery = World.Content.Load(rooms[(level.Stage - 1) / StagesInRoom]);
        scenery.Parent = level.Object;
        PotionRoom room = scenery.Get<PotionRoom>()!;
        room.clutter.Active = rows == 2;
        shelves.ForEach(board => board.Sprite = room.shelf);
        if (rows == 3)
        {
            world.Transform.LocalPosition = world.Transform.LocalPosition with { Y = posY12 };
        }

        for (int row = 0, first = 0; row < rows; row++)
        {
            int count = (tubes.Count + rows - 1 - row) / rows;
            for (int i = 0; i < count; i++)
            {
                tubes[first + i].Object.Parent!.Transform.LocalPosition = new Vector3((i - ((count - 1) / 2f)) * spacing.X, topShelf - (row * spacing.Y), 0);
            }

            first += count;
        }
    }

    /// <summary>Shows how it goes on from the position on the board: by the hint's next pour, or not at all.</summary>
    private void ShowProspects()
    {
        arrow.Object.Active = false;
        if (history.IsSolveMode && history.historyIndex < stageData.Step)
        {
            (int from, int to) = stageData.PourAfter(history.historyIndex - 1);
            arrow.Show(tubes[from], tubes[to]);
        }

        if (ColorGameSolver.EnableMove(history.Current))
        {
            gordon.EndTrouble();
        }
        else
        {
            gordon.StartTrouble();
            SoundManager.Instance.PlaySE(missSound);
        }
    }

    /// <summary>A wave runs through the cabinet, once the last cork is on.</summary>
    private IEnumerator CoCheer()
    {
        yield return 1f;
        foreach (TestTube tube in tubes)
        {
            tube.PlayAnim("Cheer");
            yield return 0.07f;
        }
    }
}
