namespace Tamsel;

/// <summary>The arrow that the sorted wisps form in the sky. When it is shown, they fly one after the other to the places of its children.</summary>
public sealed class Level45Arrow : SceneComponent
{
    public SudokuBoard board = null!;

    /// <summary>The seconds from one take-off to the next, and of each flight.</summary>
    public float interval = 0.07f;
    public float flightTime = 0.6f;

    /// <summary>How many wisps make the first point and the shaft, and how many seconds the others wait.</summary>
    public int firstCount;
    public float pause;

    protected override void StartStep() => StartRoutine(CoForm());

    private IEnumerator CoForm()
    {
        List<SudokuPiece> wisps = [.. board.pieces.OrderByDescending(wisp => (wisp.pos.Y, wisp.pos.X))];
        for (int i = 0; i < wisps.Count; i++)
        {
            yield return i == firstCount ? pause : interval;
            StartRoutine(CoFly(wisps[i].Transform, Object.Children[i].Transform.Position));
        }
    }

    private IEnumerator CoFly(Transform wisp, Vector3 goal)
    {
        (Vector3 start, Vector3 size) = (wisp.Position, wisp.LocalScale);
        for (float time = 0; time < flightTime;)
        {
            time = MathF.Min(time + World.FrameTime, flightTime);
            float share = MathF.Sin(time / flightTime * MathF.PI / 2);
            (wisp.Position, wisp.LocalScale) = (Vector3.Lerp(start, goal, share), Vector3.Lerp(size, Transform.LocalScale, share));
            yield return null;
        }
    }
}
