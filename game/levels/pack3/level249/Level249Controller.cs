/*
 * Two halls, world and worldPast, take turns at being active, each with its own King. GoPast fades
 * from the present to the past, CrackFired burns the picture and fades back, and Complete sends
 * the present King through the door. All three run as coroutines that turn input off; only the
 * first two turn it on again.
 */
using Quorvik.Module;
using Tamsel.Data;

namespace Tamsel;

/// <summary>The stairs are gone, but the painting of the hall still has them. The King climbs them in there and burns his way out.</summary>
public sealed class Level249Controller : SceneComponent
{
    public BoxCollider crackCol = null!;
    public SceneObject crackFire = null!;
    public SceneObject fireFlame = null!;
    public FadeCanvas fade = null!;
    public SceneObject world = null!;

    /// <summary>It carries the look of the past, which is on while it is shown.</summary>
    public SceneObject worldPast = null!;
    public Level249King kingWorld = null!;
    public Level249King kingPast = null!;
    public BoxCollider restricionSecondFloor = null!;
    public BoxCollider pictureCol = null!;

    /// <summary>Its object stands on the sill of the door, and is there in both halls.</summary>
    public BoxCollider doorCol = null!;
    public GoatCoin goatCoin = null!;
    public DragAndDropUnit merchantHat = null!;
    public SceneObject picture = null!;
    public SceneObject pictureWhiteCanvas = null!;

    private const int PastTrack = 13;
    private const float FadeTime = 0.5f;

    /// <summary>
    /// Set by the first CrackFired and not cleared, so later calls cannot start a second return to
    /// the present.
    /// </summary>
    private bool isCrackFired;

    private static Level level => GameController.Instance.level;

    public void GoPast() => StartRoutine(CoGoPast());

    public void Complete() => StartRoutine(CoComplete());

    public void CrackFired()
    {
        if (!isCrackFired)
        {
            isCrackFired = true;
            StartRoutine(CoCrackFired());
        }
    }

    private static void ChangeMusic(int track)
    {
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlayBGM(track);
    }

    /// <summary>
    /// The coin is not needed here; the parameter only fits the signature of aquiredAction.
    /// </summary>
    private void OnAquiredGoatCoin(GoatCoin coin) => GameController.Instance.DelayedAction(SetMerchantHatState, 1);

    private void SetMerchantHatState()
    {
        merchantHat.BackToDefaultPosition();
        merchantHat.IsBackToPosition = true;
    }

    private IEnumerator CoGoPast()
    {
        level.SetInputState(false);
        ChangeMusic(PastTrack);
        kingWorld.dead.Dead(FadeTime, 0, isSetInactive: false);
        level.PlaySEInList("Warp");
        // The halls are swapped only after this fade has finished, so the change happens out of
        // sight.
        yield return fade.CoFadeOut(FadeTime);
        (worldPast.Active, world.Active) = (true, false);
        // With the coin already owned there is no pick-up to wait for, so the hat is settled at
        // once. Otherwise the coin's own action does it later.
        if (User.Instance.IsGoatCoin(level.data.level))
        {
            merchantHat.SetPosition(merchantHat.Transform.Position);
            SetMerchantHatState();
        }
        else
        {
            goatCoin.aquiredAction = OnAquiredGoatCoin;
        }

        level.Announce("Past");
        yield return fade.CoFadeIn(FadeTime);
        level.SetInputState(true);
    }

    private IEnumerator CoCrackFired()
    {
        level.SetInputState(false);
        level.PlaySEInList("Fire");
        level.Announce("Burning");
        crackFire.Active = true;
        // The crack burns alone for half a second; then the flame appears and the picture gives
        // way to the white canvas, which stay in view for another half second before the fade.
        yield return 0.5f;
        level.PlaySEInList("Fire2");
        (fireFlame.Active, picture.Active, pictureWhiteCanvas.Active) = (true, false, true);
        yield return 0.5f;
        yield return fade.CoFadeOut(FadeTime);
        (worldPast.Active, world.Active, fireFlame.Active) = (false, true, false);
        // CoGoPast ran Dead on this King, so he is reset before he is seen again. He then takes
        // over the local position and angles of the past King, and so appears where the player
        // left off.
        kingWorld.dead.ResetAll();
        (kingWorld.Transform.LocalPosition, kingWorld.Transform.LocalAngles) = (kingPast.Transform.LocalPosition, kingPast.Transform.LocalAngles);
        kingWorld.SetOnSecondFloor();
        // Goes back from PastTrack to the track named in the level's own data.
        ChangeMusic(level.data.bgmIndex);
        level.Announce("Present");
        yield return fade.CoFadeIn(FadeTime);
        level.SetInputState(true);
    }

    private IEnumerator CoComplete()
    {
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        level.SetInputState(false);
        // The door's object is used as the spot where he fades, and the wait below lets that play
        // before the level ends.
        kingWorld.Transform.Position = doorCol.Transform.Position;
        kingWorld.dead.Dead(1, 0, isSetInactive: false);
        level.Announce("Leaving");
        yield return 1f;
        level.CompleteAfter("Sale");
    }
}
