namespace Tamsel;

/// <summary>A plate that is down while a finger is on it. Its trigger goes off when all plates are down together.</summary>
public sealed class ChordPlate : MultiTouchUnit
{
    public List<ChordPlate> plates = [];

    public override void TouchStartAny()
    {
        PlayAnim("Down");
        if (plates.TrueForAll(plate => plate.activeFingerIds.Count > 0))
        {
            Detect();
        }
    }

    public override void TouchUpAll()
    {
        base.TouchUpAll();
        PlayAnim("Default");
    }
}
