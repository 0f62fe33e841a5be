namespace Tamsel;

/// <summary>A door that is tied shut with an <see cref="UntanglePuzzle"/>.</summary>
public sealed class UntangledLevel : DoorPuzzleController
{
    /// <summary>The figure on the door. It stays until the puzzle is solved, since the player may step back into the room.</summary>
    public UntanglePuzzle puzzleOnDoor = null!;
    public UntanglePuzzle untanglePuzzle = null!;

    /// <summary>He must still be led through the open door. Without him, the open door wins the level.</summary>
    public Level226Pepe? pepe;

    public override void Complete(float doorTime) => StartRoutine(CoComplete2(doorTime));

    private IEnumerator CoComplete2(float doorTime)
    {
        if (pepe is null)
        {
            SoundManager.Instance.StopBGM();
        }

        level.SetInputState(false);
        level.PlaySound("Solved2");
        puzzleOnDoor.Hide();
        yield return untanglePuzzle.CoVanish();
        yield return CoBackToRoom(ShowEndImage);
        if (pepe is null)
        {
            yield return CoOpenDoorAndWin(doorTime);
            yield break;
        }

        OpenDoor();
        yield return doorTime;
        pepe.Complete();
    }
}
