/*
 * Leads from the unlocked door to the win in two routines, with state as the gate between them.
 * The first sets Open only after the map is shown and input is back; FrameStep then waits for a
 * touch on the map and starts the second. Completing keeps a further touch from starting it again.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The chest behind the hidden door. A tap on the map in it wins the level.</summary>
public sealed class Level153SecretChest : SceneComponent
{
    public SceneObject lidClose = null!;
    public SceneObject lidOpen = null!;

    /// <summary>The door.</summary>
    public NoiseDead noiseDead = null!;
    public BoxCollider swordMap = null!;
    public SceneObject finalImage = null!;
    public List<Level153Shelf> shelves = [];

    private State state;

    private enum State
    {
        Closed,
        Open,
        Completing,
    }

    private static GameController Game => GameController.Instance;

    /// <summary>
    /// The book switches IsDisactive on its shelves together, so the first can stand for them. The
    /// list must not be empty.
    /// </summary>
    private bool IsBehindBook => shelves[0].IsDisactive;

    public void Open()
    {
        // Fixed shelves no longer roll, so none can cover the door again.
        shelves.ForEach(shelf => shelf.IsFixed = true);
        StartRoutine(CoOpen());
    }

    protected override void FrameStep()
    {
        if (state == State.Open && !Game.level.disableInput && !IsBehindBook && Game.IsTouchDown(swordMap))
        {
            state = State.Completing;
            StartRoutine(CoComplete());
        }
    }

    private IEnumerator CoOpen()
    {
        Game.SoundAndVibration("Solved2", Vibration.Mode.Pop);
        Game.level.SetInputState(false);
        Game.level.Announce("Unlocked");
        yield return noiseDead.CoDead(1, 0, isSetInactive: true);

        Game.SoundAndVibration("OpenDoor", Vibration.Mode.Nope);
        (lidClose.Active, lidOpen.Active, swordMap.Object.Active) = (false, true, true);
        Game.level.SetInputState(true);
        state = State.Open;
    }

    private IEnumerator CoComplete()
    {
        Game.level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        Game.SoundAndVibration("Solved2", Vibration.Mode.Pop);
        finalImage.Active = true;
        Game.level.Announce("Unrolled");
        yield return 2f;
        Game.level.Complete();
    }
}
