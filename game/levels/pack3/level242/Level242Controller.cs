namespace Tamsel;

/// <summary>The door in the birthday cake. It opens when the six torches burn as in the picture, and the one behind the picture too.</summary>
public sealed class Level242Controller : SceneComponent
{
    /// <summary>From left to right.</summary>
    public List<Level242Torch> torches = [];

    /// <summary>The candle on the floor, which never goes out.</summary>
    public DraggableTorch stub = null!;
    public Level242Torch secretTorch = null!;
    public MansionTorch secretTorchTarget = null!;

    /// <summary>The level is won at the end of its state "Open".</summary>
    public SimpleAnimationController doorAnim = null!;

    private static readonly bool[] Pattern = [false, false, true, true, true, false];

    /// <summary>All that can bring fire to the one behind the picture.</summary>
    internal IEnumerable<DraggableTorch> Carried => torches.Append(stub);

    internal bool IsPatternMet => torches.Select(torch => torch.IsFired).SequenceEqual(Pattern);

    public bool IsComplete() => secretTorch.IsFired && IsPatternMet;

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        Level level = secretTorch.level;
        level.SetInputState(false);
        torches.ForEach(torch => torch.EndDragNoSound());
        secretTorch.EndDragNoSound();
        level.Announce("Solved");
        SoundManager.Instance.StopBGM();
        level.PlaySound("Solved2");
        yield return 0.5f;
        level.PlaySound("DoorClose");
        doorAnim.PlayAnim("Open", level.Complete);
    }
}
