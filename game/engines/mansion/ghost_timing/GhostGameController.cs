namespace Tamsel;

/// <summary>Sends ghosts at the King, one after the other, from the left. Two buttons call <see cref="GhostGameKing.Attack"/>; a ghost in the
/// attack zone is hit by the swing to his side. Hitting the last one wins, and one who gets to the game-over point loses. The level brings
/// the sounds "Attack" and "Dead", and may answer "Caught".</summary>
public class GhostGameController : SceneComponent
{
    public GhostGameKing king = null!;

    /// <summary>In the order in which they come.</summary>
    public List<GhostGameGhost> ghosts = [];
    public BoxCollider attackZone = null!;
    public Transform gameOverPoint = null!;

    private int ghostIndex;
    private float time;

    public bool IsFinished { get; private set; }

    protected static Level Level => GameController.Instance.level;

    public void NextGhost()
    {
        ghosts[ghostIndex].controller = this;
        ghosts[ghostIndex].StartMove();
        time = 0;
    }

    public void Complete() => StartRoutine(CoComplete());

    public void Failed() => StartRoutine(CoFailed());

    protected override void StartStep() => NextGhost();

    protected override void FrameStep()
    {
        if (IsFinished)
        {
            return;
        }

        GhostGameGhost ghost = ghosts[ghostIndex];
        bool isHit = ghost.state == GhostGameGhost.State.Dead;
        bool isLast = ghostIndex == ghosts.Count - 1;
        time += World.FrameTime;
        if (isLast && isHit)
        {
            Complete();
        }
        else if (!isLast && (isHit || (ghost.nextTime > 0 && time >= ghost.nextTime)))
        {
            ghostIndex++;
            NextGhost();
        }
    }

    /// <summary>Ends the level a second after the last blow.</summary>
    protected virtual void Win() => Level.Complete();

    private IEnumerator CoComplete()
    {
        IsFinished = true;
        Level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        Level.PlaySound("Solved2");
        yield return 1f;
        Win();
    }

    private IEnumerator CoFailed()
    {
        IsFinished = true;
        Level.SetInputState(false);
        Level.PlaySEInList("Dead");
        Level.Announce("Caught");
        king.Get<NoiseDead>()!.Dead(1, 0, false);
        yield return 1f;
        Level.FailAndReloadLevel();
    }
}
