namespace Tamsel;

/// <summary>A unit that calls a script's <see cref="action"/> when it is tapped.</summary>
public sealed class TapAndAction : Unit
{
    public Action? action { get; set; }

    public override bool Detect()
    {
        action?.Invoke();
        return base.Detect();
    }
}
