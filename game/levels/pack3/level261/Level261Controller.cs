/*
 * Takes the level through its states, moved on first by the sun and then by shaking the device.
 * Level261Sun calls GoToPictureWorld from the room and BackToWorld when it is dropped on the
 * crack; after that FrameStep counts jolts until CoWakeUp completes the level. Each scene switches
 * input off while it plays, and FrameStep counts nothing during that time.
 */
namespace Tamsel;

/// <summary>The King is frozen into a painting. Its sun burns him out of it, and then he must be shaken awake.</summary>
public sealed class Level261Controller : SceneComponent
{
    public SceneObject flameOnCrack = null!;
    public SceneObject flame = null!;
    public SceneObject world = null!;
    public SceneObject pictureWorld = null!;
    public FadeCanvas fade = null!;
    public SceneObject kingDown = null!;
    public SceneObject kingStand = null!;
    public SceneObject exMark = null!;

    /// <summary>The painting on the wall, and what it shows after the fire.</summary>
    public SpriteRenderer picture = null!;
    public Sprite pictureImage = null!;

    /// <summary>Who is in the painting before the fire.</summary>
    public SceneObject paintedFigures = null!;
    public GyroController gyro = null!;
    public int shakeTarget = 5;

    /// <summary>
    /// The values of state in the order in which they are reached. InRoom must stay 0, since the
    /// level starts with the default value.
    /// </summary>
    public const int InRoom = 0;
    public const int InPicture = 1;
    public const int Asleep = 2;
    public const int Awake = 3;

    private const float FadeTime = 0.5f;

    private int shakeCount;

    public int state { get; private set; }

    private static Level level => GameController.Instance.level;

    public void GoToPictureWorld() => StartRoutine(CoGoToPictureWorld());

    public void BackToWorld() => StartRoutine(CoBackToWorld());

    protected override void FrameStep()
    {
        // The order of the tests matters: the gyro is asked only while the King is asleep and
        // input is on.
        if (level.disableInput || state != Asleep || !gyro.UpdateShakeCount(isFirstTime: false))
        {
            return;
        }

        level.Announce("Jolt");
        // With a target of 5, the fifth jolt wakes him.
        if (++shakeCount >= shakeTarget)
        {
            StartRoutine(CoWakeUp());
        }
    }

    private IEnumerator CoGoToPictureWorld()
    {
        // Set before the fade, so that the sun, which asks for InRoom, cannot start the trip
        // twice.
        state = InPicture;
        level.SetInputState(false);
        level.PlaySEInList("Warp");
        yield return fade.CoFadeOut(FadeTime);
        (pictureWorld.Active, world.Active) = (true, false);
        yield return fade.CoFadeIn(FadeTime);
        level.SetInputState(true);
    }

    private IEnumerator CoBackToWorld()
    {
        level.SetInputState(false);
        level.PlaySEInList("Fire");
        level.Announce("Burning");
        flameOnCrack.Active = true;
        yield return 0.5f;
        level.PlaySEInList("Fire2");
        flame.Active = true;
        yield return 0.5f;
        yield return fade.CoFadeOut(FadeTime);
        // The screen is dark by now, so the painting can change and the King can appear on the
        // floor unseen.
        pictureWorld.Active = flame.Active = paintedFigures.Active = false;
        world.Active = kingDown.Active = true;
        picture.Sprite = pictureImage;
        SoundManager.Instance.PlaySE("Solved2");
        level.Announce("Burnt");
        yield return 0.5f;
        yield return fade.CoFadeIn(FadeTime);
        level.SetInputState(true);
        // Comes last, so that jolts count only once the room is visible again.
        state = Asleep;
    }

    private IEnumerator CoWakeUp()
    {
        // Leaving Asleep stops the count, so a further jolt cannot start this scene again.
        state = Awake;
        level.SetInputState(false);
        (kingDown.Active, kingStand.Active, exMark.Active) = (false, true, true);
        level.PlaySEInList("Surprise");
        level.Announce("Awake");
        SoundManager.Instance.StopBGM();
        yield return 1f;
        exMark.Active = false;
        level.Complete();
    }
}
