/*
 * Holds the state shared by the copies on the endless stairs and keeps them in step. Level236King
 * drives most of it while he is dragged: his torch melts the ice through SetIcePictureMat, and
 * with the key and an open stair picture he calls OpenDoor. Once IsDoorOpenComplete is set,
 * reaching a door calls Complete. When he lands on a step, StartScroll brings the world back under
 * him.
 */
namespace Tamsel;

/// <summary>The endless stairs. All that hangs on their wall is there once in each section, and the copies behave as one.</summary>
public sealed class Level236Controller : SceneComponent
{
    public Level236King king = null!;

    /// <summary>Holds the stairs and the king, and is what scrolls.</summary>
    public SceneObject world = null!;
    public InfiniteScrollObject stairs = null!;
    public List<DraggableTorch> torches = [];
    public List<Level236KeyPicture> keyPictures = [];
    public List<Level236StairsPicture> stairPictures = [];
    public List<Level236StairsPicture> fireRatPictures = [];
    public List<BoxCollider> doorCols = [];
    public List<NoiseDead> doors = [];
    public List<GoatCoin> goatCoins = [];

    /// <summary>The local positions from which the sliding pictures count as open.</summary>
    public float stairPictureDetectX;
    public float fireRatPictureDetectY;

    private const float ScrollSpeed = 15;
    private const float DoorTime = 2;
    private const float DoorHalfHeight = 2.8f;

    private Vector3 kingDefaultPos;
    private bool isPictureOpenSoundPlayed;
    private bool isFireSoundPlayed;

    /// <summary>Whether the ice has melted.</summary>
    public bool IsKeyOnThePicture { get; private set; }

    public bool IsStairPictureOpen { get; private set; }

    public bool IsFireRatPictureOpen { get; private set; }

    public bool IsDoorOpen { get; private set; }

    public bool IsDoorOpenComplete { get; private set; }

    private static Level level => GameController.Instance.level;

    /// <summary>Moves the stairs until the king is back at his place on the screen.</summary>
    public void StartScroll() => StartRoutine(CoScroll());

    /// <param name="val">How much of the ice is left, from 1 to 0.</param>
    public void SetIcePictureMat(float val)
    {
        // Melting is final. Flame still calls this with 0 afterwards, and without the return
        // "Solved" would sound again each time.
        if (IsKeyOnThePicture)
        {
            return;
        }

        foreach (Level236KeyPicture picture in keyPictures)
        {
            // OnFire takes its share from the v of the picture it burns, so the copies must hold
            // the same value for the melting to go on at any of them. With a time of 3, flame for
            // 1.5 seconds leaves 0.5.
            picture.SetMaterialVal(val);
        }

        if (!isFireSoundPlayed)
        {
            isFireSoundPlayed = true;
            level.PlaySEInList("Fire");
        }

        if (val <= 0)
        {
            IsKeyOnThePicture = true;
            SoundManager.Instance.PlaySE("Solved");
        }
    }

    public void GetKey() => keyPictures.ForEach(picture => picture.key.Active = false);

    public void HideTorches() => torches.ForEach(torch => torch.Object.Active = false);

    public void UpdateStairPictureDrag(Vector3 pos)
    {
        MoveAll(stairPictures, pos);
        // Judged anew at each move, so a picture pushed back below the mark counts as closed
        // again, though the sound plays only the first time.
        IsStairPictureOpen = pos.X >= stairPictureDetectX;
        if (IsStairPictureOpen && !isPictureOpenSoundPlayed)
        {
            isPictureOpenSoundPlayed = true;
            SoundManager.Instance.PlaySE("Solved");
        }
    }

    public void UpdateFireRatPictures(Vector3 pos)
    {
        MoveAll(fireRatPictures, pos);
        // This one opens downwards, and Level236SecretCoin refuses taps until it has.
        IsFireRatPictureOpen = pos.Y <= fireRatPictureDetectY;
    }

    public void OpenDoor()
    {
        // Set at once, because the king asks at every move of the drag and would otherwise open
        // the door again. IsDoorOpenComplete follows only after DoorTime, and until then he cannot
        // leave.
        IsDoorOpen = true;
        doors.ForEach(door => door.Dead(DoorTime, 0, isSetInactive: true));
        SoundManager.Instance.PlaySE("OpenDoor");
        GameController.Instance.DelayedAction(() => IsDoorOpenComplete = true, DoorTime);
    }

    /// <param name="door">Has the state "Leave", which plays before the victory.</param>
    public void Complete(SceneObject door) => StartRoutine(CoComplete(door));

    protected override void CreateStep()
    {
        kingDefaultPos = king.Transform.Position;
        goatCoins.ForEach(coin => coin.aquiredAction = OnAquiredGoatCoin);
    }

    private static void MoveAll(List<Level236StairsPicture> pictures, Vector3 pos)
    {
        foreach (Level236StairsPicture picture in pictures)
        {
            picture.Transform.LocalPosition = pos;
        }
    }

    /// <summary>
    /// The coin that was taken keeps its state and the other copies are hidden. The &amp;= cannot
    /// bring back one that is already hidden.
    /// </summary>
    private void OnAquiredGoatCoin(GoatCoin coin) => goatCoins.ForEach(copy => copy.Object.Active &= copy == coin);

    private IEnumerator CoScroll()
    {
        level.SetInputState(false);
        Vector3 velocity = Vector3.Normalize(stairs.ScrollOffset) * ScrollSpeed;
        // The king is carried along by the world, so only a ScrollOffset with a positive X lets
        // this loop end. If he is not left of his place, it is skipped and input returns at once.
        while (king.Transform.Position.X < kingDefaultPos.X)
        {
            world.Transform.Position += velocity * World.FrameTime;
            yield return null;
        }

        level.SetInputState(true);
    }

    private IEnumerator CoComplete(SceneObject door)
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        level.PlaySEInList("Stairs");
        king.Transform.Position = door.Transform.Position - new Vector3(0, DoorHalfHeight, 0);
        king.Transform.Rotation = Quaternion.Identity;
        king.flames.Active = false;
        king.Get<NoiseDead>()!.Dead(1, 0, isSetInactive: true);
        level.Announce("Leaving");

        // The door may have been reached at the edge of the screen.
        Vector3 from = world.Transform.Position;
        // Scales the scroll step so that the door ends at X 0 while the world keeps to the slope
        // of the stairs. With an offset of (6, 4) and the door at X -3 the factor is 0.5 and the
        // way (3, 2). ScrollOffset.X must not be zero.
        Vector3 way = stairs.ScrollOffset * (-door.Transform.Position.X / stairs.ScrollOffset.X);
        yield return GameController.Instance.CoTimeAction(1, t => world.Transform.Position = from + (way * MathF.Min(t, 1)));
        door.Get<SimpleAnimationController>()!.PlayAnim("Leave", level.Complete);
    }
}
