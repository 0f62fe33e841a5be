using Quorvik.Module;

namespace Tamsel;

/// <summary>The inn whose door swallows Charlotte. The puzzle only opens the door: the level ends when she is led through it.</summary>
public sealed class Level207Controller : DoorPuzzleController
{
    /// <summary>The sign and the glow of the sealed door.</summary>
    public SceneObject doorSymbol = null!;
    public SceneObject doorEffect = null!;

    /// <summary>The light that falls out of the open door, and the light of the room in which she ends.</summary>
    public SceneObject doorEffectOutside = null!;
    public SceneObject doorEffectInside = null!;
    public Level207Princess princess = null!;

    /// <summary>Where she vanishes, and where she appears again.</summary>
    public Transform doorPosition = null!;
    public Transform princessExitPos = null!;
    public SceneObject princessCrying = null!;

    public override void Complete(float doorTime) => StartRoutine(CoComplete2());

    public void ExitDoor() => StartRoutine(CoExitDoor());

    private IEnumerator CoComplete2()
    {
        level.SetInputState(false);
        level.PlaySound("Solved2");
        level.Announce("Solved");
        yield return 0.5f;
        yield return CoBackToRoom();
        SetSealed(false);
        GameController.Instance.SoundAndVibration("DoorClose", Vibration.Mode.Nope);
        doorAnim!.PlayAnimSimple("Open", isHandleInputState: false);
        yield return 1f;
        princess.PuzzleCleared();
        level.SetInputState(true);
    }

    private IEnumerator CoExitDoor()
    {
        level.SetInputState(false);
        princess.Transform.Position = doorPosition.Position;
        level.PlaySound("Solved");
        princess.dead.Dead(1, 0, isSetInactive: false);
        yield return 1f;
        level.PlaySound("DoorClose");
        doorAnim!.PlayAnimSimple("Close", isHandleInputState: false);
        yield return 2f;
        level.PlaySEInList("Swallow");
        doorEffectInside.Active = true;
        princess.Transform.Position = princessExitPos.Position;
        princess.dead.Appear(1, 0);
        yield return 1f;
        princess.anim.PlayAnimSimple("Surprise", isHandleInputState: false);
        level.PlaySound("Shock");
        SetSealed(true);
        yield return 1f;
        yield return CoEndInTears(princess.Object, princessCrying);
    }

    private void SetSealed(bool isSealed) => (doorSymbol.Active, doorEffect.Active, doorEffectOutside.Active) = (isSealed, isSealed, !isSealed);
}
