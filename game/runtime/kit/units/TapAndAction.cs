namespace Tamsel;

/// <summary>A thing whose touch a script wants to know.</summary>
public sealed class TapAndAction : Unit
{
    public Action? action { get; set; }

    public override bool Detect()
    {
        action?.Invoke();
        return base.Detect();
    }
}
