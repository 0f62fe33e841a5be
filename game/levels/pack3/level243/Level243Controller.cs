namespace Tamsel;

/// <summary>The door behind the web. Its four switches must be pressed in the order of their ids, which is judged only after the last.</summary>
public sealed class Level243Controller : SceneComponent
{
    public List<Level243Switch> switches = [];

    /// <summary>The ids in the order in which they were pressed.</summary>
    public List<int> switchIds = [];
    public SimpleAnimationController doorAnim = null!;
    public SimpleAnimationController kingAnim = null!;

    /// <summary>The King sweats for as long as the web is there.</summary>
    public SceneObject sweat = null!;
    public NoiseDead spiderweb = null!;

    /// <summary>One for each press that came in its turn. The scene laughs at the others ("Doubt").</summary>
    public List<SceneObject> lamps = [];

    private static Level level => GameController.Instance.level;

    public void SwitchOn(Level243Switch s)
    {
        switchIds.Add(s.id);
        if (s.id == switchIds.Count - 1)
        {
            lamps[s.id].Active = true;
        }
        else
        {
            level.Announce("Doubt");
        }

        if (switchIds.Count > 3)
        {
            StartRoutine(CoCheckSwitch());
        }
    }

    public bool IsComplete() => switchIds is [0, 1, 2, 3];

    public void ResetSwitches()
    {
        switches.ForEach(each => each.SetSwitch(false));
        lamps.ForEach(lamp => lamp.Active = false);
        switchIds.Clear();
    }

    private IEnumerator CoCheckSwitch()
    {
        level.SetInputState(false);
        yield return 0.5f;
        if (IsComplete())
        {
            yield return CoComplete();
        }
        else
        {
            ResetSwitches();
            level.Announce("Wrong");
            level.FailAndReloadLevel();
        }
    }

    private IEnumerator CoComplete()
    {
        SoundManager.Instance.StopBGM();
        level.PlaySound("Solved2");
        level.Announce("Solved");
        yield return 0.5f;
        yield return spiderweb.CoDead(1, 0, isSetInactive: true);
        sweat.Active = false;
        doorAnim.PlayAnimSimple("Open");
        level.PlaySound("DoorClose");
        yield return 1f;
        kingAnim.PlayAnimSimple("Sword");
        yield return 0.25f;
        level.PlaySEInList("Sword");
        yield return 0.5f;
        level.CompleteAfter("Wedding");
    }
}
