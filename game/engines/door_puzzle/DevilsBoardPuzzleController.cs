namespace Tamsel;

/// <summary>A door puzzle without a door: back in the room, the <see cref="DevilsBoard"/> opens its eye.</summary>
public class DevilsBoardPuzzleController : DoorPuzzleController
{
    public DevilsBoard devilsBoard = null!;

    /// <summary>False where the puzzle plays the sound of its solution itself.</summary>
    public bool IsSolveSound = true;

    public override void Complete(float doorTime) => StartRoutine(CoComplete2(doorTime));

    protected override void StartStep() => devilsBoard.controller = this;

    private IEnumerator CoComplete2(float delay)
    {
        StopMusicAndInput();
        if (IsSolveSound)
        {
            SoundManager.Instance.PlaySE("Solved2");
        }

        yield return delay;
        yield return CoBackToRoom();
        yield return devilsBoard.CoComplete();
        level.Complete();
    }
}
