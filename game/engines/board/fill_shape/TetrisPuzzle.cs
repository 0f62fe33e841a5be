namespace Tamsel;

/// <summary>A staircase that is filled with blocks, in any way that leaves no gap. Then Pepe climbs it.
/// <para>A scene holds what a <see cref="BlockZigsawPuzzle"/> needs, but the ids of its pieces begin at 1, and they need no answer.</para></summary>
public class TetrisPuzzle : BlockZigsawPuzzle
{
    /// <summary>The outline: 0 is outside, 1 takes a piece, and any other number is filled by a fixed block.</summary>
    public List<int> boardData = [];
    public List<Cell> fixedBlockPoses = [];

    /// <summary>Only a puzzle with an ending of its own may do without.</summary>
    public TetrisGamePepe? pepe;

    private const int FixedBlock = 100;

    public override bool IsInBoard(Cell grid) => base.IsInBoard(grid) && boardData[IndexOf(grid)] == 1;

    public override bool CheckComplete() => boardData.Zip(data).All(cell => cell.First == 0 || cell.Second > 0);

    public override void Complete() => StartRoutine(CoComplete());

    protected override void StartStep()
    {
        InitPieces();
        fixedBlockPoses.ForEach(cell => data[IndexOf(cell)] = FixedBlock);
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        pieces.ForEach(piece => piece.HideOutline());
        level.PlaySound("Solved2");
        level.Announce("Solved");
        yield return 0.2f;
        yield return pepe!.CoFinish();
        level.PlaySound("Solved");
        pepe.Get<NoiseDead>()!.Dead(1, 0, isSetInactive: false);
        level.CompleteAfter("Climbed");
    }
}
