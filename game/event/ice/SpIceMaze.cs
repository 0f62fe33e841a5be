using Tamsel.Data;

namespace Tamsel;

/// <summary>An ice maze that is laid out from a record.</summary>
public sealed class SpIceMaze : IceMaze
{
    public SceneObject tileTemplate = null!;

    /// <summary>One for each type.</summary>
    public List<IceMazeObject> objectTemplates = [];

    /// <summary>A larger board is scaled down to this width.</summary>
    public float maxWidth = 12.4f;

    public SpIceMazeData? data { get; private set; }

    public void StartGame(SpIceMazeData data)
    {
        (this.data, objects, gridSize) = (data, [], data.boardSize);
        Transform.LocalScale = new Vector3(MathF.Min(1, maxWidth / (gridSize.X * tileSize.X)));
        for (int y = 0; y < gridSize.Y; y++)
        {
            for (int x = 0; x < gridSize.X; x++)
            {
                GameController.Instance.SortSprites(this.Place(tileTemplate, new Cell(x, y)), -2 * y);
            }
        }

        foreach (SpIceMazeObjectData record in data.objectData)
        {
            objects.Add(this.Place(objectTemplates.First(template => template.type == record.type), record.pos));
            Put(objects[^1], record.pos);
        }

        Put(player, data.playerPos);
    }

    protected override void StartStep()
    {
    }
}
