namespace Tamsel;

/// <summary>The button that brings down the blind, once.</summary>
public sealed class Level64Stand : Unit
{
    public Level64Controller controller = null!;

    public override bool Detect()
    {
        controller.ShowTable();
        IsInactive = true;
        PlayAnim("Press");
        return true;
    }
}
