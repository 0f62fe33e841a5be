/*
 * Steers the theft of the eye from Mammon's room to the ending. StartMammonAttack makes the master
 * available, RemoveEye gives him the eye, and TakeBackEye undoes that. When he is dragged with the
 * eye onto the map button, State goes from InRoom to OnMap and the map opens; SetComplete then
 * moves it to InBasement, and MasterEscapeIntoPicture plays the final scene. The scenes run as
 * coroutines that switch input off first.
 */
namespace Tamsel;

/// <summary>Mammon takes his eye back from anywhere in his room. So the skeleton master carries it out over the stage map, into the basement,
/// and there into a picture, where Mammon follows him.</summary>
public sealed class Level262Controller : Level
{
    public Level262King king = null!;
    public SceneObject kingPointing = null!;
    public Level262Mammon mammon = null!;
    public Level262Master master = null!;
    public SceneObject mammonCatching = null!;
    public SimpleAnimationController mammonCatchingAnim = null!;
    public SceneObject MasterInPicture = null!;
    public SceneObject MammonInPicture = null!;
    public BoxCollider pictureCol = null!;
    public SceneObject mammonRoom = null!;
    public SceneObject basement = null!;
    public SceneObject finalCut = null!;
    public FadeCanvas fade = null!;
    public SceneObject mammonFinal = null!;
    public SimpleAnimationController mammonFinalAnim = null!;
    public SceneObject orb = null!;

    /// <summary>The look of the basement and of the last picture.</summary>
    public SceneObject basementLook = null!;

    public const int InRoom = 0;
    public const int OnMap = 1;
    public const int InBasement = 2;

    /// <summary>The sound that repeats while the master is carried.</summary>
    public const string Rattle = "Skelton";

    private const int FramedMessage = 3025;
    private const int MapFadeFrames = 10;

    public int State { get; private set; }

    public void OnMapButtonEnter()
    {
        // A master without the eye, or one who is not being dragged, does not open the map. Once
        // State has left InRoom, entering the button again does nothing.
        if (State == InRoom && master is { IsDragging: true, IsGem: true })
        {
            StopSEInListLoop(Rattle);
            State = OnMap;
            ShowMapWithFade();
        }
    }

    public void ShowMapWithFade()
    {
        CancelDrag(master); // the pause would make him let go of the eye
        Pause();
        Fader.Fade(MapFadeFrames, () => UIManager.Instance.ShowMap(isShowCloseButton: false));
    }

    /// <summary>
    /// Does not end the level, whatever its name says: it swaps Mammon's room for the basement and
    /// records that in State. The level is completed in CoComplelte.
    /// </summary>
    public void SetComplete() => (State, mammonRoom.Active, basement.Active, basementLook.Active) = (InBasement, false, true, true);

    public void StartMammonAttack() => StartRoutine(CoMammonAttack());

    public void MasterEscapeIntoPicture() => StartRoutine(CoComplelte());

    /// <summary>
    /// The king and kingPointing objects take turns: this shows the pointing one, and TakeBackEye
    /// swaps them back.
    /// </summary>
    public void RemoveEye()
    {
        mammon.RemoveEye();
        master.CatchGem();
        SoundManager.Instance.PlaySE("Monster2");
        (king.Object.Active, kingPointing.Active) = (false, true);
        SoundManager.Instance.PlaySE("SmallBomb");
    }

    public void TakeBackEye()
    {
        mammonCatching.Active = true;
        // Both are hidden while mammonCatching plays in their place. The callback brings them back
        // and resets the master; State stays as it was, so the eye can be taken again.
        mammon.Object.Active = master.Object.Active = false;
        SoundManager.Instance.PlaySE("Monster1");
        PlaySEInList("Catch");
        this.Announce("Recovered");
        (king.Object.Active, kingPointing.Active) = (true, false);
        mammonCatchingAnim.PlayAnim("Catch", isHandleInputState: true, callback: () =>
        {
            mammonCatching.Active = false;
            mammon.Object.Active = master.Object.Active = true;
            master.SetDefault();
        });
    }

    protected override void StartStep()
    {
        base.StartStep();
        // Without a UIManager the whole assignment is skipped, so no door is added to the map
        // button.
        UIManager.Instance?.mapButton.Object.Add<Level262MapDoor>().OnEnter = OnMapButtonEnter;
    }

    private IEnumerator CoMammonAttack()
    {
        SetInputState(false);
        SoundManager.Instance.PlaySE("Monster1");
        king.Object.Active = false;
        mammon.anim.PlayAnim("Attack", null);
        yield return 0.5f;
        SoundManager.Instance.PlaySE("SmallBomb");
        // Waits until Mammon has stepped aside; only then does the King return, at his start
        // position and in his default animation.
        yield return mammon.CoStepAside(0.75f);
        king.Object.Active = true;
        king.Transform.LocalPosition = king.StartPosition;
        king.anim.PlayDefault();
        // Cleared before input comes back, so the master can be picked up as soon as the player
        // has control.
        master.IsInactive = false;
        this.Announce("Freed");
        SetInputState(true);
    }

    private IEnumerator CoComplelte()
    {
        SetInputState(false);
        SoundManager.Instance.StopBGM();
        // The master is in the picture at once, Mammon follows after 1 second and the orb after
        // 1.5; the fade begins at 3 seconds.
        MasterInPicture.Active = true;
        PlaySEInList("CaptureSkull");
        SoundManager.Instance.PlaySE("Monster2");
        mammonFinal.Active = true;
        this.Announce("Captured");
        mammonFinalAnim.PlayAnim("FinalMove", null);
        yield return 1f;
        MammonInPicture.Active = true;
        PlaySEInList("CaptureMammon");
        yield return 0.5f;
        orb.Active = true;
        yield return 1.5f;
        // The basement gives way to finalCut between the two fades, while the screen is dark.
        yield return fade.CoFadeOut(1);
        (basement.Active, finalCut.Active) = (false, true);
        yield return fade.CoFadeIn(1);
        CompleteSpecial(FramedMessage);
    }
}
