namespace Tamsel;

/// <summary>A cell of a <see cref="Sokoban"/> that wants a cup. It blinks while something stands on it.</summary>
public class SokobanTarget : SceneComponent
{
    public SpriteHighlight? highlight;

    public Cell Pos { get; private set; }

    public bool IsHighlight { get; private set; }

    /// <inheritdoc cref="SokobanPlayer.SetPos"/>
    public void SetPos(Cell pos, Sokoban sokoban, bool updatePosition)
    {
        Pos = pos;
        if (updatePosition)
        {
            Transform.LocalPosition = sokoban.GridToPoint(pos);
        }
    }

    public void ShowHighlight(bool on)
    {
        if (highlight is null || IsHighlight == on)
        {
            return;
        }

        IsHighlight = on;
        if (on)
        {
            highlight.StartHighlight();
        }
        else
        {
            highlight.StopHighlight();
        }
    }
}
