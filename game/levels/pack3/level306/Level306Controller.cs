namespace Tamsel;

/// <summary>The lamp lock of the wicket. When it is solved the door melts, and the friends who stood in it drop to the ground.</summary>
public sealed class Level306Controller : PlacementPuzzle
{
    public NoiseDead doorDead = null!;
    public SceneObject doorLock = null!;

    public override void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        level.Announce("Solved");
        yield return 1f;
        doorLock.Active = false;
        doorDead.Dead(1, 0, isSetInactive: false);
        level.PlaySEInList("Door");
        yield return 0.6f;
        foreach (PlacementPuzzleUnit unit in units)
        {
            unit.PlayAnim("Default");
            StartRoutine(GameController.Instance.CoMove(unit.Transform, Transform.ToWorld(unit.defaultPos), 0.3f));
        }

        yield return 0.4f;
        level.Complete();
    }
}
