namespace Tamsel;

/// <summary>A grid of disks with a symbol at each edge. A tap turns a disk; the puzzle is solved when equal symbols meet wherever two disks touch.
/// <para>A scene puts a board of <c>use="SymbolDisk"</c> below it, each with the ids of its symbols and its starting turn, and a hidden
/// <c>use="SymbolFlash"</c> as the effect. It announces (<see cref="PuzzleShow"/>) "Matched" for a disk that now fits all its neighbours,
/// "Turned" for any other, and "Solved". Level 223 is an example.</para></summary>
public sealed class RotateConnectPuzzle : SceneComponent
{
    /// <summary>The picture of each symbol id.</summary>
    public List<Sprite> symbolImages = [];
    public RotateConnectPuzzleSymbolEffect effect = null!;
    public DoorPuzzle? doorPuzzle;

    private readonly List<RotateConnectPuzzleSymbolEffect> effects = [];
    private List<RotateConnectPuzzleDisk> disks = [];

    /// <summary>A disk that is turning away from its neighbours does not fit them.</summary>
    public bool IsComplete => disks.TrueForAll(disk => !disk.IsTurning && disk.IsComplete());

    public RotateConnectPuzzleDisk? GetDisk(Cell pos) => disks.Find(disk => disk.Pos == pos);

    public void CheckComplete()
    {
        if (IsComplete)
        {
            disks.ForEach(disk => disk.Complete());
            GameController.Instance.level.Announce("Solved");
            doorPuzzle?.Complete(1);
        }
    }

    public void AddEffect(RotateConnectPuzzleSymbolEffect ef) => effects.Add(ef);

    public void RemoveEffect(RotateConnectPuzzleSymbolEffect ef)
    {
        effects.Remove(ef);
        ef.Object.Destroy();
    }

    public void RemoveAllEffect()
    {
        while (effects.Count > 0)
        {
            RemoveEffect(effects[0]);
        }
    }

    protected override void StartStep()
    {
        disks = Object.GetAllBelow<RotateConnectPuzzleDisk>();
        disks.ForEach(disk => disk.InitGame(this));
        disks.ForEach(disk => disk.UpdateState());
    }
}
