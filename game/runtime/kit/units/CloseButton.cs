namespace Tamsel;

/// <summary>A button among the things of a level, which tells its owner when it is tapped. The template CloseButton is a red cross.</summary>
public sealed class CloseButton : Unit
{
    public Action? OnPressed { get; set; }

    public override bool Detect()
    {
        OnPressed?.Invoke();
        return base.Detect();
    }

    public void Hide() => Object.Active = false;
}
