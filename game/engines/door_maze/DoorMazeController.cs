namespace Tamsel;

/// <summary>A maze of four rooms joined by doors. The scene holds each room below an object of its own, with its <see cref="DoorMazeDoor"/>s and
/// <see cref="DoorMazeTorch"/>es; the fourth may be larger than the screen. Who comes into the first room by its door 0 is caught. The level
/// has a sound "Door". It announces (<see cref="PuzzleShow"/>) "Caught" and "Solved".</summary>
public sealed class DoorMazeController : SceneComponent
{
    public FadeCanvas fade = null!;
    public List<SceneObject> rooms = [];

    /// <summary>Where the dragon can be dragged in each room.</summary>
    public List<BoxCollider> restrictionAreas = [];

    /// <summary>The room that is shown, and the door by which the dragon has come in.</summary>
    public int currentRoomId;
    public int currentDoorId;
    public Gil gil = null!;

    /// <summary>The picture of the dragon when he is caught.</summary>
    public SceneObject gilCaptured = null!;

    /// <summary>Where he stands beside a door.</summary>
    public Vector3 playerOffset = new(0, 0.25f, 0);
    public TouchScrollController touchScrollController = null!;

    private const int TrapRoom = 1;
    private const int TrapDoor = 0;
    private const int ScrollingRoom = 4;
    private const float FadeTime = 0.5f;

    /// <summary>The doors of the room that is shown.</summary>
    public List<DoorMazeDoor> doors { get; private set; } = [];

    private bool IsCaught => (currentRoomId, currentDoorId) == (TrapRoom, TrapDoor);

    private static Level Level => GameController.Instance.level;

    public void EnterDoor(DoorMazeDoor door)
    {
        gil.Transform.Position = door.Transform.Position + playerOffset;
        StartRoutine(door.nextRoomId == DoorMazeDoor.Exit ? CoComplete() : CoSwitchRoom(door));
    }

    /// <summary>Keeps the view still while the dragon is carried.</summary>
    public void StartGilDrag() => touchScrollController.DisableScroll(true);

    public void EndGilDrag() => touchScrollController.DisableScroll(currentRoomId != ScrollingRoom);

    protected override void StartStep() => InitRoom(currentRoomId);

    private void InitRoom(int roomId)
    {
        currentRoomId = roomId;
        SceneObject room = rooms[roomId - 1];
        room.Active = true;
        gil.restrictionArea = restrictionAreas[roomId - 1];
        doors = room.GetAllBelow<DoorMazeDoor>();
        touchScrollController.scrollTarget.Position = default;
        touchScrollController.cameraScrollController.SetPos(default);
        EndGilDrag();
        if (IsCaught)
        {
            (gilCaptured.Active, gil.Object.Active) = (true, false);
            return;
        }

        if (doors.Find(door => door.id == currentDoorId) is { } entry)
        {
            gil.Transform.Position = entry.Transform.Position + playerOffset;
        }

        gil.SetStand();
    }

    private IEnumerator CoSwitchRoom(DoorMazeDoor door)
    {
        Level.SetInputState(false);
        Level.PlaySEInList("Door");
        yield return fade.CoFadeOut(FadeTime);
        rooms[currentRoomId - 1].Active = false;
        currentDoorId = door.nextDoorId;
        InitRoom(door.nextRoomId);
        yield return fade.CoFadeIn(FadeTime);
        if (!IsCaught)
        {
            Level.SetInputState(true);
            yield break;
        }

        SoundManager.Instance.PlaySE("DoorClose");
        Level.Announce("Caught");
        yield return 1f;
        Level.FailAndReloadLevel();
    }

    private IEnumerator CoComplete()
    {
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        Level.SetInputState(false);
        gil.dead.Dead(1, 0, isSetInactive: false);
        yield return 1f;
        Level.CompleteAfter("Solved");
    }
}
