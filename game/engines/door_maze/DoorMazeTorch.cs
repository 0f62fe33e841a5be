namespace Tamsel;

/// <summary>A torch that turns one of several doors into the way out. A flame shows which.</summary>
public sealed class DoorMazeTorch : FireTarget
{
    public List<DoorMazeDoor> doors = [];

    /// <summary>The flame of each door, in the same order.</summary>
    public List<SceneObject> fires = [];

    protected override string? Mistake => doors.Count != fires.Count ? $"{Object} needs one fire for each of its doors" : null;

    public override void OnFire()
    {
        if (IsFired)
        {
            return;
        }

        base.OnFire();
        int i = Util.Rand(fires.Count);
        fires[i].Active = true;
        doors[i].nextRoomId = DoorMazeDoor.Exit;
        GameController.Instance.level.Announce("Lit");
    }
}
