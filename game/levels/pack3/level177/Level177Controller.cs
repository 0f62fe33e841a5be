/*
 * Decides whether playing the ocarina wins or loses, and runs the pushing that settles it. Push
 * starts a routine that shows the pushing princess and frees the bed; in each of its frames
 * CheckBed turns the bed's position into IsBedMoved and the door's inactive flag. PlayOcarina
 * reads IsBedMoved once and starts either the timeline and completion, or the soldiers' entry and
 * a reload.
 */
namespace Tamsel;

/// <summary>Charlotte's room. Music brings the soldiers in, unless the bed stands before the door.</summary>
public sealed class Level177Controller : SceneComponent
{
    public SimpleAnimationController doorAnim = null!;
    public Level177Princess princessAngry = null!;
    public SceneObject princessPlayingOcarina = null!;
    public SceneObject princessSurprise = null!;
    public SceneObject soldiersOutside = null!;
    public SceneObject soldiersInside = null!;
    public SceneObject princessPushing = null!;
    public SlidingUnit bed = null!;

    /// <summary>The local x from which the bed blocks the door.</summary>
    public float bedDetectX;
    public Timeline director = null!;

    /// <summary>Inactive while it is blocked.</summary>
    public Unit door = null!;

    /// <summary>For so many seconds she leans against a bed that nobody slides.</summary>
    private const float Patience = 3;

    public bool IsBedMoved { get; private set; }

    private static Level level => GameController.Instance.level;

    public void Push() => StartRoutine(CoPushing());

    public void PlayOcarina()
    {
        SoundManager.Instance.StopBGM();
        // Input stays off from here: both routines end by completing or reloading the level.
        level.SetInputState(false);
        StartRoutine(IsBedMoved ? CoComplete() : CoFail());
    }

    private IEnumerator CoPushing()
    {
        ShowPushing(true);
        SoundManager.Instance.PlaySE("Switch3");
        // Counts the seconds since the bed was last dragged; a drag sets it back to 0, so only an
        // untouched bed uses up the patience.
        for (float idle = 0; idle < Patience; idle += World.FrameTime)
        {
            if (bed.IsDragging)
            {
                idle = 0;
            }

            CheckBed();
            // A new touch anywhere but on the bed ends the pushing at once.
            if (InputManager.Instance.State == InputManager.TouchState.Down && !GameController.Instance.IsTouchDown(bed.col!))
            {
                SoundManager.Instance.PlaySE("Reset");
                break;
            }

            yield return null;
        }

        ShowPushing(false);
    }

    private void ShowPushing(bool on)
    {
        princessPushing.Active = on;
        // The angry princess and the bed take turns: the bed is active only while she is shown
        // pushing.
        princessAngry.Object.Active = bed.IsInactive = !on;
    }

    private void CheckBed()
    {
        bool blocks = bed.Transform.LocalPosition.X >= bedDetectX;
        if (blocks && !IsBedMoved)
        {
            SoundManager.Instance.PlaySE("Solved2");
            level.Announce("Barred");
        }
        else if (IsBedMoved && !blocks)
        {
            level.Announce("Unbarred");
        }

        // Assigned last, because the tests above compare the new position with the old flag to
        // announce only a change.
        IsBedMoved = door.IsInactive = blocks;
    }

    private IEnumerator CoComplete()
    {
        yield return GameController.Instance.CoPlayDirector(director, null);
        level.Complete();
    }

    private IEnumerator CoFail()
    {
        princessAngry.Object.Active = false;
        princessPlayingOcarina.Active = true;
        level.PlaySEInList("Ocarina");
        yield return 2f;

        SoundManager.Instance.StopAllSE();
        doorAnim.PlayAnimSimple("Opened", isHandleInputState: false);
        SoundManager.Instance.PlaySE("DoorClose");
        soldiersOutside.Active = princessPlayingOcarina.Active = false;
        soldiersInside.Active = princessSurprise.Active = true;
        yield return 0.5f;
        level.FailAndReloadLevel();
    }
}
