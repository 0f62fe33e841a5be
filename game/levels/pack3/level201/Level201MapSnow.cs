using Quorvik.Module;

namespace Tamsel;

/// <summary>The snow cloud on the stage map. Dropped on its stage, it snows into the level.</summary>
public sealed class Level201MapSnow : MapDragUnit
{
    /// <summary>The flakes, which fall from one height to the other and begin again.</summary>
    public SceneObject snow = null!;
    public Vector2 snowAnimY;
    public float snowAnimTime = 5;

    /// <summary>Time stands still behind the map, so the flakes count frames.</summary>
    private const float FrameTime = 1 / 60f;
    private const int FadeFrames = 60;

    /// <summary>A flake melts between these heights in the snowfall.</summary>
    private const float MeltedY = -35;
    private const float MeltingY = -10;

    private StageChip? stageChip;
    private List<Image> flakes = null!;
    private float time;

    protected override void CreateStep()
    {
        base.CreateStep();
        isActive &= GameController.Instance?.RunningLevel is Level201Controller { State: Level201Controller.Playing };
    }

    protected override void StartStep()
    {
        base.StartStep();
        stageChip = Object.GetAbove<MapPlace>()?.Chip;
        flakes = snow.GetAllBelow<Image>();
    }

    protected override void FrameStep()
    {
        if (isActive || stageChip is { IsSelected: true })
        {
            time = (time + FrameTime) % snowAnimTime;
            float y = float.Lerp(snowAnimY.X, snowAnimY.Y, time / snowAnimTime);
            snow.Transform.Area.AnchoredPosition = snow.Transform.Area.AnchoredPosition with { Y = y };
            foreach (Image flake in flakes)
            {
                flake.Color = Color.White with { A = Math.Clamp((y + flake.Transform.Area.AnchoredPosition.Y - MeltedY) / (MeltingY - MeltedY), 0, 1) };
            }
        }
    }

    protected override IEnumerator CoComplete()
    {
        var level = (Level201Controller)GameController.Instance.level;
        level.SetInputState(false);
        level.State = Level201Controller.Completing; // time runs again, and an arrow in flight must not undo the win
        InputManager.Instance.EnableAllInput(false); // nor may the map be closed; the fader gives the input back
        SoundManager.Instance.PlaySE("Solved2");
        SoundManager.Instance.StopBGM();
        World.TimeScale = 1;
        yield return 0.5f;
        Fader.Fade(FadeFrames, () =>
        {
            level.SetComplete();
            Object.GetAbove<StageMapBody>()!.HideMapNoSound();
        });
    }
}
