namespace Tamsel;

/// <summary>A button shows steps of tiles, and the player repeats them, the tiles of each step together. A scene puts <see cref="GridMemoryTile"/>s
/// below it and a <see cref="GridMemoryGameInput"/> beside it, and has the sounds "Sample", "Press" and "Miss". It announces "Sample", "Step1" and
/// so on for each step that is entered, "Wrong" for a wrong tile and "Lifted" for a finger that has not waited for the others.</summary>
public sealed class GridMemoryGame : GameBoard
{
    public List<GridMemoryNode> answer = [];

    /// <summary>Seconds from one step of the sample to the next.</summary>
    public float answerInterval;
    public float highLightTime;
    public float highLightTimeMiss = 0.2f;
    public SpriteButton sampleButton = null!;
    public DoorPuzzle doorPuzzle = null!;

    private readonly List<GridMemoryTile> selectedTiles = [];
    private List<GridMemoryTile> tiles = [];

    /// <summary>The step that is being entered.</summary>
    public int currentIndex { get; private set; }

    public GridMemoryTile? GetTile(Cell cell) => tiles.Find(tile => tile.Pos == cell);

    public void OnPressSampleButton() => StartRoutine(CoPlaySample());

    public void SelectTile(GridMemoryTile tile)
    {
        if (currentIndex == answer.Count) // one finger too many in the frame of the last step
        {
            return;
        }

        List<Cell> step = answer[currentIndex].poses;
        bool isWrong = selectedTiles.Contains(tile) || !step.Contains(tile.Pos);
        selectedTiles.Add(tile);
        if (isWrong)
        {
            Miss("Wrong");
        }
        else if (selectedTiles.Count == step.Count)
        {
            Next();
        }
        else
        {
            tile.ShowHeld(true);
        }
    }

    public void UnselectTile(GridMemoryTile tile)
    {
        if (selectedTiles.Contains(tile))
        {
            Miss("Lifted");
        }
    }

    public void ClearSelection()
    {
        selectedTiles.ForEach(tile => tile.ShowHeld(false));
        selectedTiles.Clear();
    }

    protected override void StartStep()
    {
        sampleButton.action = OnPressSampleButton;
        tiles = Object.GetAllBelow<GridMemoryTile>();
    }

    private IEnumerator CoPlaySample()
    {
        level.SetInputState(false);
        ResetGame();
        level.Announce("Sample");
        yield return 0.5f;
        foreach (GridMemoryNode step in answer)
        {
            step.poses.ForEach(cell => GetTile(cell)?.ShowHighlight(highLightTime, isMiss: false));
            level.PlaySEInList("Sample");
            yield return answerInterval;
        }

        sampleButton.ShowPressed(false);
        level.SetInputState(true);
    }

    private void ShowHighlight(bool isMiss) => selectedTiles.ForEach(tile => tile.ShowHighlight(isMiss ? highLightTimeMiss : highLightTime, isMiss));

    private void Next()
    {
        ShowHighlight(isMiss: false);
        currentIndex++;
        level.PlaySEInList("Press");
        ClearSelection();
        CancelTouch();
        level.Announce($"Step{currentIndex}");
        if (currentIndex == answer.Count)
        {
            doorPuzzle.Complete(1);
        }
    }

    private void Miss(string reason)
    {
        ShowHighlight(isMiss: true);
        ResetGame();
        level.PlaySEInList("Miss");
        level.Announce(reason);
    }

    private void ResetGame()
    {
        ClearSelection();
        currentIndex = 0;
    }
}
