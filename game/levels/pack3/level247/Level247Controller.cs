using Quorvik.Module;

namespace Tamsel;

/// <summary>The creaking door. The ghosts hear it, unless the sound is off at the moment when the King is put before it.</summary>
public sealed class Level247Controller : SceneComponent
{
    public SimpleAnimationController doorAnim = null!;
    public Level247King king = null!;
    public SceneObject exMarkTemplate = null!;

    /// <summary>Their pictures face left.</summary>
    public List<PatrolCharacter> ghosts = [];

    /// <summary>The spot before the door.</summary>
    public Transform kingPosition = null!;
    public Level247MammonGhost mammonGhost = null!;

    /// <summary>Names the key that turns the sound off. It hangs there from the first noise on, also when the level begins again.</summary>
    public SceneObject advice = null!;

    private static Level level => GameController.Instance.level;

    public bool IsMute() => SoundManager.Instance.IsBGMMute() || new GetSystemVolume().IsMuteVolume();

    public void OpenDoor() => StartRoutine(IsMute() ? CoComplete() : CoFailed());

    /// <summary>A small noise makes the ghosts prick up their ears, if there is any sound.</summary>
    public void Overhear()
    {
        if (!level.disableInput && !IsMute())
        {
            HangUpAdvice();
            level.Announce("Heard");
        }
    }

    protected override void StartStep() => advice.Active = World.Own<Memory>().IsHeard;

    private void HangUpAdvice() => advice.Active = World.Own<Memory>().IsHeard = true;

    private IEnumerator CoComplete()
    {
        SoundManager.Instance.StopBGM();
        PutKingAtDoor(10);
        mammonGhost.LookAtKing(king);
        level.Announce("Tiptoe");
        yield return 1f;

        Vector3 door = doorAnim.Transform.Position;
        king.Transform.Position = door;
        king.shadow.Active = false;
        king.Get<NoiseDead>()!.Dead(1, 0, isSetInactive: false);
        yield return 1f;

        mammonGhost.balloon.Active = false;
        yield return CoGlide(mammonGhost.Transform, door + new Vector3(0, 3, 0));
        mammonGhost.Get<NoiseDead>()!.Dead(1, 0, isSetInactive: false);
        ghosts.ForEach(ghost => ghost.IsPausing = true);
        level.CompleteAfter("Atishoo");
    }

    private IEnumerator CoFailed()
    {
        PutKingAtDoor(-10);
        HangUpAdvice();
        level.PlaySEInList("OpenDoor");
        level.Announce("Creak");
        yield return 0.2f;

        king.sweat.Active = true;
        mammonGhost.Panic();
        yield return 0.3f;

        SoundManager.Instance.StopBGM();
        List<SceneObject> marks = ghosts.ConvertAll(Alarm);
        level.PlaySEInList("Surprise");
        yield return 1f;

        marks.ForEach(mark => mark.Active = false);
        ghosts = [.. ghosts.OrderBy(ghost => ghost.Transform.Position.X)];
        for (int i = 0; i < ghosts.Count; i++)
        {
            Transform ghost = ghosts[i].Transform;
            ghost.LocalAngles = new Vector3(0, ghost.Position.X > king.Transform.Position.X ? 0 : 180, 0);
            StartRoutine(CoGlide(ghost, kingPosition.Position + new Vector3((2 * i) - 1, 5, 0)));
        }

        yield return 1f;
        level.FailAndReloadLevel();
    }

    private void PutKingAtDoor(int order)
    {
        level.SetInputState(false);
        king.Transform.Position = kingPosition.Position;
        GameController.Instance.SortSprites(king.Object, order);
        doorAnim.PlayAnimSimple("Open", isHandleInputState: false);
    }

    /// <summary>Stops the ghost, and returns the mark over its head.</summary>
    private SceneObject Alarm(PatrolCharacter ghost)
    {
        ghost.IsPausing = true;
        SceneObject mark = exMarkTemplate.Clone();
        mark.Active = true;
        mark.Transform.Position = ghost.Transform.Position + new Vector3(0, 1.7f, 0);
        return mark;
    }

    private static IEnumerator CoGlide(Transform ghost, Vector3 to)
    {
        Vector3 from = ghost.Position;
        return GameController.Instance.CoTimeAction(1, t => ghost.Position = Vector3.Lerp(from, to, MathF.Min(t, 1)));
    }

    private sealed class Memory
    {
        public bool IsHeard { get; set; }
    }
}
