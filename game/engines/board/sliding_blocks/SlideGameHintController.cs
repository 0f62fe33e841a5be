using Platform.Sounds;

namespace Tamsel;

/// <summary>Puts a <see cref="SlideGameController"/> back to its start and shows the solution move by move: the block is tinted, and its target
/// blinks. The player makes every move himself.</summary>
public sealed class SlideGameHintController : SceneComponent
{
    public SlideGameController controller = null!;

    /// <summary>A hidden marker that lies directly in the board.</summary>
    public SlideGameHintTile hintTileTemplate = null!;

    public Color hintColor;

    /// <summary>Covers the level while the blocks go back.</summary>
    public CanvasGroup fade = null!;

    public Sound startSound = null!;

    /// <summary>The moves of the solution.</summary>
    public List<SlideGameHintNode> data = [];

    private const float FadeTime = 0.5f;

    private readonly List<SlideGameHintTile> hintTiles = [];
    private int index;
    private SlideGameHintNode? currentNode;

    /// <summary>Does nothing once the puzzle has ended, so that its last scene plays undisturbed.</summary>
    public void StartShowHint()
    {
        if (!controller.IsFinished)
        {
            StopAllRoutines();
            StartRoutine(CoStartShowHint());
        }
    }

    /// <summary>Ends the present step and shows the following one, if there is one.</summary>
    public void Next()
    {
        currentNode?.tile.ResetColor();
        hintTiles.ForEach(marker => marker.Object.Active = false);
        currentNode = data.ElementAtOrDefault(++index);
        if (currentNode is not null)
        {
            SetHint();
        }
    }

    public void SetHint()
    {
        SlideGameHintNode step = data[index];
        SetTileColor(step.tile, hintColor);
        foreach ((int number, Cell pos) in step.tile.Rectangle(step.targetPos).Index())
        {
            if (number == hintTiles.Count)
            {
                hintTiles.Add(hintTileTemplate.Object.Clone().Get<SlideGameHintTile>()!);
            }

            hintTiles[number].Transform.LocalPosition = controller.IndexToPoint(pos);
            hintTiles[number].Object.Active = true;
        }
    }

    public void SetTileColor(SlideGameTile tile, Color color) =>
        tile.Object.GetAllBelow<SpriteRenderer>(hiddenToo: true).ForEach(sprite => sprite.Color = color);

    private IEnumerator CoStartShowHint()
    {
        GameController game = GameController.Instance;
        SoundManager.Instance.PlaySE(startSound);
        game.level.SetInputState(false);
        (fade.Object.Active, fade.Alpha) = (true, 0);
        yield return game.CoTimeAction(FadeTime, share => fade.Alpha = share);
        yield return null;

        controller.Reset();
        index = -1;
        Next();
        yield return game.CoTimeAction(FadeTime, share => fade.Alpha = 1 - share);
        fade.Object.Active = false;
        game.level.SetInputState(true);
        StartRoutine(CoUpdate());
    }

    private IEnumerator CoUpdate()
    {
        while (currentNode is not null)
        {
            if (!controller.IsDragging && currentNode.tile.pos == currentNode.targetPos)
            {
                Next();
            }

            yield return null;
        }
    }
}
