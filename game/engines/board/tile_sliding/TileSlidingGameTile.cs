namespace Tamsel;

/// <summary>A tile of a <see cref="TileSlidingGameBoard"/>. It plays its states "Blocked" and "Placed", if it has them.</summary>
public sealed class TileSlidingGameTile : SceneComponent
{
    /// <summary>The number of its mark on the board's map, from 1.</summary>
    public int id;

    /// <summary>0 is a normal tile and all others are ice. It is also the index of its backgrounds.</summary>
    public int type;

    /// <summary>Shown while it is touched.</summary>
    public SceneObject selector = null!;

    /// <summary>Its background.</summary>
    public SpriteRenderer sr = null!;
    public SpriteRenderer symbol = null!;

    private TileSlidingGameBoard board = null!;

    public Cell Pos { get; set; }

    public bool IsIce => type != 0;

    public void Init(TileSlidingGameBoard board)
    {
        this.board = board;
        SetOn(false);
    }

    public void SetOn(bool on) =>
        (sr.Sprite, symbol.Color) = on ? (board.tileOnSprites[type], board.symbolOnColor) : (board.tileSprites[type], board.symbolColor);

    public void Select(bool on) => selector.Active = on;

    internal void Act(string state) => Get<ClipPlayer>()?.PlayIfAny(state);
}
