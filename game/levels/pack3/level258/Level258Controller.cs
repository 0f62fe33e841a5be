/*
 * Runs the two scripted scenes of the gate as coroutines. The coin that fills the last socket
 * calls OpenDoor, which ends by setting IsDoorOpen; the King reads that flag when he is dropped at
 * the door, and calls KingFall if it is set. Both scenes switch input off first. The opening gives
 * it back, while the fall leads through the trapdoor into Mammon's room and completes the level.
 */
namespace Tamsel;

/// <summary>Mammon's gate opens for all six goat coins, and tells where the missing ones hide. Behind it waits a trapdoor.</summary>
public sealed class Level258Controller : CollectibleGate
{
    public Level258CoinSlot coinSlot = null!;
    public SimpleAnimationController doorAnim = null!;

    /// <summary>Its object also has a <see cref="NoiseDead"/>.</summary>
    public SimpleAnimationController ghostAnim = null!;
    public SimpleAnimationController trapAnim = null!;
    public Level258King king = null!;
    public FadeCanvas fade = null!;
    public SceneObject world = null!;
    public SceneObject mammonRoom = null!;
    public Timeline director = null!;
    public SimpleAnimationController mammonAnim = null!;

    private const int MammonTrack = 7;

    public bool IsDoorOpen { get; private set; }

    protected override GoatCoinHintConfirmPopup.Type Wanted => GoatCoinHintConfirmPopup.Type.GoatCoin;

    private NoiseDead Ghost => ghostAnim.Get<NoiseDead>()!;

    public void OpenDoor() => StartRoutine(CoOpenDoor());

    public void KingFall() => StartRoutine(CoKingFall());

    private IEnumerator CoOpenDoor()
    {
        level.SetInputState(false);
        SoundManager.Instance.PlaySE("Solved2");
        level.Announce("Paid");
        yield return 0.5f;
        SoundManager.Instance.PlaySE("Door");
        doorAnim.PlayAnim("Open", null);
        yield return 1.5f;
        level.PlaySEInList("Laugh");
        ghostAnim.PlayAnim("Enter", null);
        yield return 1f;
        // The object has to stay active, because CoKingFall calls Appear on this same ghost later.
        Ghost.Dead(0.5f, 0, isSetInactive: false);
        yield return 0.5f;
        SoundManager.Instance.PlaySE("Solved");
        // Comes 3.5 seconds after the start, so the gate counts as shut until the ghost has had
        // its scene.
        IsDoorOpen = true;
        level.SetInputState(true);
    }

    private IEnumerator CoKingFall()
    {
        SoundManager.Instance.StopBGM();
        level.SetInputState(false);
        (king.Object.Active, trapAnim.Object.Active) = (false, true);
        yield return 0.5f;
        trapAnim.PlayAnim("Trap", null);
        SoundManager.Instance.PlaySE("DoorClose");
        yield return 0.25f;
        level.PlaySEInList("Fall");
        yield return 1.5f;
        Ghost.Appear(0.5f, 0);
        yield return 0.5f;
        level.PlaySEInList("Laugh");
        yield return 0.5f;
        Ghost.Dead(0.5f, 0, isSetInactive: false);
        yield return 0.5f;
        // From here to the fade-in the screen is dark, which hides the swap of world for
        // mammonRoom.
        yield return fade.CoFadeOut(1);
        SoundManager.Instance.PlayBGM(MammonTrack);
        (world.Active, mammonRoom.Active) = (false, true);
        yield return 0.5f;
        yield return fade.CoFadeIn(1);
        // The idle animation and the completion wait until the timeline has played.
        yield return GameController.Instance.CoPlayDirector(director, null);
        mammonAnim.PlayAnimSimple("Idle");
        level.CompleteWithDarkSound();
    }
}
