namespace Tamsel;

/// <summary>A cell of a <see cref="MirrorMaze"/> on which a hero may stand.</summary>
public sealed class MirrorMazeFloor : SceneComponent
{
    public Cell Pos { get; private set; }

    public void Init(MirrorMaze maze)
    {
        Pos = maze.CellOf(this);
        SpriteRenderer sr = Get<SpriteRenderer>()!;
        sr.Order = maze.gridSize.Y - Pos.Y;
        sr.Sprite = maze.floorTiles[World.Decoration.Range(0, maze.floorTiles.Count)];
    }
}
