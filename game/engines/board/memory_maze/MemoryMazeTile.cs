namespace Tamsel;

/// <summary>A cell of a <see cref="MemoryMazeBoard"/>: a piece of the path, or a hole.</summary>
public class MemoryMazeTile : SceneComponent
{
    public bool IsStartTile;
    public Cell pos;

    /// <summary>Whether it bears the hero. The start and the goal must.</summary>
    public bool IsCorrectTile;

    public bool IsGoalTile;
    public SpriteRenderer sr = null!;

    /// <summary>Shown while it may be tapped.</summary>
    public SceneObject touchMark = null!;

    public MemoryMazeBoard board { get; private set; } = null!;

    public bool IsTouchActive { get; private set; }

    public void Init(MemoryMazeBoard board)
    {
        this.board = board;
        SetTouchActive(false);
        sr.Enabled = false;
    }

    public void SetTouchActive(bool on) => touchMark.Active = IsTouchActive = on;

    public void SetStartTileActive(bool on)
    {
        if (IsStartTile)
        {
            (sr.Sprite, sr.Enabled) = (on ? board.startTileOn : board.startTileOff, true);
        }
    }

    /// <summary>Shows or hides it as a piece of the whole path.</summary>
    public void ShowClearTile(bool on)
    {
        if (IsStartTile)
        {
            SetStartTileActive(on);
        }
        else
        {
            Show(board.clearTile, on);
        }
    }

    /// <summary>Shows or hides it as the tile under the hero.</summary>
    public void ShowTile(bool on) => Show(board.tileOn, on);

    private void Show(Sprite sprite, bool on)
    {
        if (IsCorrectTile && !IsGoalTile)
        {
            (sr.Sprite, sr.Enabled) = (sprite, on);
        }
    }
}
