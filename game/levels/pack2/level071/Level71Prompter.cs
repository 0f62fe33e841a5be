namespace Tamsel;

/// <summary>Charlotte's balloon. When she is touched, it shows whose turn it is.</summary>
public sealed class Level71Prompter : Unit
{
    public Level71Dalua dalua = null!;
    public Level71Mage mage = null!;
    public Level71RedTorch redTorch = null!;

    private string Cue => (redTorch.isFire, dalua.IsFloating) switch
    {
        _ when dalua.IsLightend => "Sword",
        _ when mage.IsInactive => "Hand",
        _ when !mage.snapPoint.IsActive => "Staff",
        (false, false) => "Sword",
        (false, true) => "Flame",
        (true, true) => "Arrow",
        (true, false) => "Sun",
    };

    public override void StartAction(int id, Unit? invoker) => PlayAnim(Cue);
}
