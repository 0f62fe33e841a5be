namespace Tamsel;

/// <summary>The way out of a <see cref="SokobanCastle"/>, open while all its lamps are lit.</summary>
public sealed class SokobanDoor : SceneComponent
{
    public List<SokobanSwitchTarget> switchTargets = [];
    public SceneObject lockedImage = null!;
    public NoiseDead doorDead = null!;

    private const float DissolveTime = 1;
    private const float OpeningTime = 0.5f;

    /// <summary>Whether it holds the input because it has just begun to open.</summary>
    public bool IsOpening { get; private set; }

    public bool IsOpen => switchTargets.TrueForAll(lamp => lamp.IsOn);

    public void UpdateView()
    {
        if (IsOpen)
        {
            StartRoutine(CoDoorOpen());
        }
        else
        {
            Close();
        }
    }

    public void Close()
    {
        lockedImage.Active = true;
        doorDead.ResetAll();
    }

    private IEnumerator CoDoorOpen()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        IsOpening = true;
        doorDead.Dead(DissolveTime, 0, isSetInactive: false);
        yield return OpeningTime;
        lockedImage.Active = false;
        level.PlaySEInList("Success");
        level.SetInputState(true);
        IsOpening = false;
    }
}
