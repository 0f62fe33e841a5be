using Tamsel.Data;

namespace Tamsel;

/// <summary>An outline to fill that is laid out from a record. The filled outline wins the floor, after the scene's state "Solved".</summary>
public sealed class SpTetrisPuzzle : TetrisPuzzle
{
    /// <summary>The picture of a cell to fill.</summary>
    public SceneObject tileTemplate = null!;
    public SpTetrisBlock blockTemplate = null!;

    public SpTetrisPuzzleData? puzzleData { get; private set; }

    public void StartGame(SpTetrisPuzzleData puzzleData)
    {
        (this.puzzleData, gridSize, boardData) = (puzzleData, puzzleData.boardSize, puzzleData.tiles.ConvertAll(isOpen => isOpen ? 1 : 0));
        foreach (Cell cell in Enumerable.Range(0, boardData.Count).Select(i => new Cell(i % gridSize.X, i / gridSize.X)).Where(IsInBoard))
        {
            this.Place(tileTemplate, cell);
        }

        foreach ((int index, SpTetrisPuzzleBlockData record) in puzzleData.blocks.Index())
        {
            SpTetrisBlock block = this.Place(blockTemplate, default);
            block.Transform.LocalPosition = new Vector3(record.startPos, 0);
            block.Init(this, index + 1, record.size, record.center, record.data);
        }

        InitPieces();
        this.NameCells();
    }

    public override void Complete()
    {
        level.PlaySound("Solved2");
        level.CompleteAfter("Solved");
    }

    protected override void StartStep()
    {
    }
}
