/*
 * Holds the end state of the corridor and the scenes that slide it or close it. Failed and
 * Complete both set IsFinished, which stops the ghosts and keeps CoScroll from giving input back.
 * The ghosts also play their notice and lost sounds through here.
 */
namespace Tamsel;

/// <summary>The corridor in which the King's light draws the ghosts.</summary>
public sealed class Level251Controller : DarkCorridor
{
    public Level251King king = null!;
    public SimpleAnimationController doorAnim = null!;

    /// <summary>
    /// One flag for both sounds, cleared in FrameStep: three ghosts who notice the King together
    /// make one sound, and a lost sound right after it is dropped.
    /// </summary>
    private bool isSoundPlayed;

    public bool IsFinished { get; private set; }

    protected override CorridorKing Walker => king;

    public void PlayNoticeSound() => PlayOncePerFrame("Notice");

    public void PlayLostSound() => PlayOncePerFrame("Lost");

    public void StartScroll() => StartRoutine(CoScroll());

    public void Complete() => StartRoutine(CoComplete());

    public void Failed()
    {
        IsFinished = true;
        king.lantern.ForceLight();
        Level.Announce("Caught");
        Level.FailAndReloadLevel();
    }

    protected override void FrameStep() => isSoundPlayed = false;

    private void PlayOncePerFrame(string sound)
    {
        if (!isSoundPlayed)
        {
            isSoundPlayed = true;
            Level.PlaySEInList(sound);
        }
    }

    private IEnumerator CoScroll()
    {
        Level.SetInputState(false);
        yield return CoScrollToKing();
        // A ghost may catch him while the corridor slides, and input must then stay locked.
        if (!IsFinished)
        {
            Level.SetInputState(true);
        }
    }

    private IEnumerator CoComplete()
    {
        // Set first, so that a ghost near the door cannot call Failed during the ending.
        IsFinished = true;
        Level.SetInputState(false);
        king.StopBGM();
        king.PlaySound("Solved2");
        king.lantern.ForceLight();
        doorAnim.PlayAnimSimple("Open");
        king.Transform.Position = doorAnim.Transform.Position - (2 * Vector3.UnitY);
        king.key.Active = false;
        king.PlaySound("DoorClose");
        yield return 1f;

        king.Transform.Position = doorAnim.Transform.Position;
        king.dead.Dead(1, 0, false);
        yield return king.lantern.CoForceShrink(1);
        Level.CompleteAfter("Solved");
    }
}
