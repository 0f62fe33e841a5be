/*
 * Leads from waking the King to the last painting. FrameStep counts shakes until CoWakeUp; after
 * that Charlotte moves on a spot whenever a scroll ends with the King near her. GoIntoPicture logs
 * each trip, and a log that matches pictures brings up the final painting, while Complete plays
 * the ending. The scenes are routines that lock input, and where one starts another, just one of
 * them gives it back.
 */
namespace Tamsel;

/// <summary>Shaken awake, the King follows a pale Charlotte to three paintings. Entered in the right order, they give way to a fourth.</summary>
public sealed class Level256Controller : DarkCorridor
{
    public Level256King king = null!;

    /// <summary>Charlotte at each of her spots, from left to right.</summary>
    public List<SceneObject> charlottes = [];
    public float charlotteDetectLen = 8;

    /// <summary>In the order in which they are to be entered.</summary>
    public List<Level256Picture> pictures = [];

    /// <summary>The points of his crown, which show his last three trips.</summary>
    public List<SpriteRenderer> souvenirs = [];
    public FadeCanvas fade = null!;
    public Transform kingBackPosition = null!;
    public SceneObject threePictures = null!;
    public Level256Picture finalPicture = null!;
    public SpriteRenderer finalPicturePicture = null!;
    public Sprite PictureKingAndCharlotte = null!;
    public GyroController gyro = null!;
    public int shakeTarget = 5;
    public SceneObject kingLyingDown = null!;
    public SceneObject exMark = null!;

    /// <summary>The close view of the last painting, from which the camera pulls back.</summary>
    public float closeOrthoSize = 7;
    public Vector3 closeCameraPos;
    public float finalOrthoSize = 10;
    public Vector3 finalCameraPos;
    public SceneObject finalLantern = null!;

    private const int EndingMessage = 3024;

    /// <summary>
    /// The last three trips, oldest first, with -1 for one not yet made. GoIntoPicture removes one
    /// and adds one, so the length stays three: after a single trip to id 2 it holds -1, -1, 2.
    /// </summary>
    private readonly List<int> pictureIds = [-1, -1, -1];
    private int charlotteIndex;
    private int shakeCount;

    /// <summary>0 while he sleeps, then 1.</summary>
    public int state { get; private set; }

    public bool IsFinalPicture { get; private set; }

    protected override CorridorKing Walker => king;

    /// <summary>
    /// With four spots this holds for indexes 0 to 2. It also guards the reads of charlottes at the
    /// index and the one after it.
    /// </summary>
    private bool HasNextSpot => charlotteIndex < charlottes.Count - 1;

    public void StartScroll(bool isFinalRoom) => StartRoutine(CoScroll(isFinalRoom));

    public bool CheckCharlotteMove()
    {
        // The gap has a sign: with her at 9 and the King at 2 it is 7, which is near, and a King
        // who has passed her gives a negative gap and counts as near too.
        bool isNear = king.HasLantern && HasNextSpot
            && charlottes[charlotteIndex].Transform.Position.X - king.Transform.Position.X <= charlotteDetectLen;
        if (isNear)
        {
            MoveCharlotte();
        }

        // True tells CoScroll that a walk has begun, which will unlock input at its own end.
        return isNear;
    }

    public void MoveCharlotte()
    {
        if (HasNextSpot)
        {
            StartRoutine(CoMoveCharlotte());
        }
    }

    /// <summary>
    /// Order counts, but earlier mistakes do not: if 5, 3, 8 is wanted and the log holds 8, 5, 3,
    /// one more trip to 8 makes it match.
    /// </summary>
    public bool IsCorrectPictures() => pictureIds.SequenceEqual(pictures.Select(picture => picture.id));

    public void GoIntoPicture(Level256Picture picture)
    {
        pictureIds.RemoveAt(0);
        pictureIds.Add(picture.id);
        StartRoutine(CoGoIntoPicture());
    }

    public void Complete() => StartRoutine(CoComplete());

    protected override void FrameStep()
    {
        if (Level.disableInput || state != 0 || !gyro.UpdateShakeCount(isFirstTime: false))
        {
            return;
        }

        // With a target of 5, shakes one to four only stir him and the fifth wakes him.
        if (++shakeCount < shakeTarget)
        {
            Level.Announce("Stirred");
            return;
        }

        // Changed before the routine starts, so that another shake cannot wake him twice.
        state = 1;
        StartRoutine(CoWakeUp());
    }

    private IEnumerator CoWakeUp()
    {
        Level.SetInputState(false);
        kingLyingDown.Active = false;
        king.Object.Active = exMark.Active = true;
        charlottes[0].Transform.Position += Vector3.UnitX;
        Level.PlaySEInList("Surprise");
        Level.Announce("Woken");
        yield return 0.5f;
        MoveCharlotte();
        yield return 0.5f;
        exMark.Active = false;
    }

    private IEnumerator CoScroll(bool isFinalRoom)
    {
        Level.SetInputState(false);
        yield return CoScrollToKing();
        // In the final room CheckCharlotteMove is not even called, and the routine that asked for
        // the scroll decides about input. Elsewhere input returns here only if Charlotte stays.
        if (!isFinalRoom && !CheckCharlotteMove())
        {
            Level.SetInputState(true);
        }
    }

    private IEnumerator CoMoveCharlotte()
    {
        (SceneObject here, SceneObject next) = (charlottes[charlotteIndex], charlottes[charlotteIndex + 1]);
        Level.SetInputState(false);
        yield return CoScrollTo(here);
        here.Get<NoiseDead>()!.Dead(1, 0, true);
        yield return 1f;

        yield return CoScrollTo(next);
        Level.PlaySEInList("Laugh");
        next.Active = true;
        next.Get<NoiseDead>()!.Appear(1, 0);
        yield return 1f;

        yield return CoScrollToKing();
        // Raised after the scene, so the test below asks about the spot she has just reached. At
        // the last one she is hidden everywhere.
        charlotteIndex++;
        if (!HasNextSpot)
        {
            charlottes.ForEach(spot => spot.Active = false);
        }

        Level.SetInputState(true);
    }

    private IEnumerator CoScrollTo(SceneObject spot)
    {
        // Slides a step per frame until the spot is at x 0 or left of it; one already there takes
        // no time.
        while (spot.Transform.Position.X > 0)
        {
            Slide(-1);
            yield return null;
        }
    }

    private IEnumerator CoVanish(float fadeTime)
    {
        Level.SetInputState(false);
        king.dead.Dead(1, 0, false);
        king.lanternFlame.Active = false;
        Level.PlaySEInList("Warp");
        yield return 1f;
        yield return fade.CoFadeOut(fadeTime);
        // Moved only after the fade, so that his jump back is not seen.
        king.Transform.Position = kingBackPosition.Position;
        king.SetDir(1);
    }

    private IEnumerator CoGoIntoPicture()
    {
        yield return CoVanish(0.5f);
        if (IsCorrectPictures())
        {
            threePictures.Active = false;
            IsFinalPicture = finalPicture.Object.Active = true;
        }

        ShowSouvenirs();
        // Not awaited: the corridor slides on its own while this routine waits half a second and
        // fades in.
        StartScroll(isFinalRoom: true);
        yield return 0.5f;
        yield return fade.CoFadeIn(1);
        if (IsFinalPicture)
        {
            king.PlaySound("Solved2");
        }

        king.dead.Appear(1, 0);
        yield return 1f;
        king.lanternFlame.Active = true;
        // A negative first entry means fewer than three trips so far, as in -1, 4, 2, and answers
        // "Back". A full log in the wrong order answers "Astray".
        Level.Announce(IsFinalPicture ? "Found" : pictureIds[0] < 0 ? "Back" : "Astray");
        Level.SetInputState(true);
    }

    private void ShowSouvenirs()
    {
        // An id that matches no picture adds nothing, so the souvenirs fill the crown from its
        // first point: -1, 4, 2 shows two of them, at 0 and 1.
        List<Level256Picture> trips = [.. pictureIds.SelectMany(id => pictures.Where(picture => picture.id == id))];
        for (int i = 0; i < trips.Count; i++)
        {
            souvenirs[i].Sprite = trips[i].souvenir;
            souvenirs[i].Object.Active = true;
        }
    }

    private IEnumerator CoComplete()
    {
        yield return CoVanish(1);
        king.StopBGM();
        finalPicturePicture.Sprite = PictureKingAndCharlotte;
        Level.Announce("Framed");
        StartScroll(isFinalRoom: true);
        // Sets the close view while the screen is still dark, so the fade opens on it.
        PullBack(0);
        yield return 0.5f;
        yield return fade.CoFadeIn(1);

        finalLantern.Active = true;
        king.PlaySound("Shock");
        yield return GameController.Instance.CoTimeAction(2, t => PullBack(MathF.Min(t, 1)));
        Level.CompleteDark(EndingMessage);
    }

    private void PullBack(float share)
    {
        Transform eye = World.Camera.Transform;
        World.Camera.Size = float.Lerp(closeOrthoSize, finalOrthoSize, share);
        // The camera keeps its own Z, so the two positions give only X and Y. Halfway, sizes of 7
        // and 10 make 8.5.
        eye.Position = Vector3.Lerp(closeCameraPos, finalCameraPos, share) with { Z = eye.Position.Z };
    }
}
