using Platform.Sounds;

namespace Tamsel;

/// <summary>Two safes behind two pictures share one lock, a square of symbols. One holds Charlotte's sword, the other the star.</summary>
public sealed class Level145Controller : SceneComponent
{
    /// <summary>The close-up of the lock.</summary>
    public SceneObject symbolGame = null!;
    public SceneObject room = null!;

    /// <summary>What the last picture adds.</summary>
    public SceneObject completeImage = null!;

    public SimpleAnimationController swordAnim = null!;
    public Sound swordSound = null!;
    public Sound quakeSound = null!;
    public SimpleAnimationController princessAnim = null!;
    public Level145StarPicture starPicture = null!;

    private const int Headline = 3008;

    /// <summary>How far the room trembles to each side.</summary>
    private const float Tremor = 0.05f;

    /// <summary>The safe whose lock is being worked on.</summary>
    public Unit? OpenedBy { get; private set; }

    private static Level level => GameController.Instance.level;

    /// <summary>The picture stays where it is from now on, and the safe behind it takes the touches.</summary>
    public void Uncover(Unit safe, SlidingUnit picture)
    {
        level.CancelDrag(picture);
        SoundManager.Instance.PlaySE("DoorClose");
        (picture.IsInactive, safe.IsInactive) = (true, false);
        level.Announce("Uncovered");
    }

    public void OpenSafe(Unit safe)
    {
        SoundManager.Instance.PlaySE("Solved");
        OpenedBy = safe;
        ShowGame();
    }

    public void ShowGame() => (symbolGame.Active, room.Active) = (true, false);

    /// <summary>Steps back from the lock, so that who has opened the wrong safe can still try the other.</summary>
    public void CloseGame()
    {
        if (level.MayStepBack())
        {
            ShowRoom();
        }
    }

    public void GameComplete() => StartRoutine(starPicture.IsSelected ? CoCompleteStar() : CoComplete());

    private void ShowRoom() => (symbolGame.Active, room.Active) = (false, true);

    private IEnumerator CoLockOpens()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        level.Announce("Solved");
        yield return 1f;
        ShowRoom();
    }

    private IEnumerator CoComplete()
    {
        yield return CoLockOpens();
        SoundManager.Instance.PlaySE(quakeSound);
        SoundManager.Instance.PlaySE(swordSound);
        swordAnim.PlayAnimSimple("Sword", isHandleInputState: false);
        yield return CoShaking(3);
        princessAnim.PlayAnimSimple("Joy", isHandleInputState: false);
        yield return 2f;
        completeImage.Active = true;
        level.CompleteSpecial(Headline);
    }

    private IEnumerator CoShaking(float seconds)
    {
        int frame = 0;
        for (float t = 0; t < seconds; t += World.FrameTime)
        {
            yield return null;
            if (World.FrameTime > 0 && frame++ % 2 == 0)
            {
                room.Transform.LocalPosition = new Vector3(World.Decoration.Range(-Tremor, Tremor), World.Decoration.Range(-Tremor, Tremor), 0);
            }
        }

        room.Transform.LocalPosition = Vector3.Zero;
    }

    private IEnumerator CoCompleteStar()
    {
        yield return CoLockOpens();
        level.Announce("StarSafeOpens");
        starPicture.Complete();
    }
}
