namespace Tamsel;

/// <summary>Plays the answer of the memory game when it is tapped.</summary>
public sealed class MemoryGameStartButton : Unit
{
    public MemoryGameController controller = null!;

    /// <summary>Shown while the answer plays.</summary>
    public SceneObject buttonOn = null!;

    public override bool Detect()
    {
        controller.ShowAnswer();
        return base.Detect();
    }

    public void ButtonOn(bool on) => buttonOn.Active = IsInactive = on;
}
