namespace Tamsel;

/// <summary>Explains the gauge in the header. Whoever has seen it once is never shown it again unasked.</summary>
public sealed class LogicGaugePopup : Dialog
{
    public override void Show(Action? callback)
    {
        base.Show(callback);
        Common.SetFlag(Common.PLAYERPREF_HEADERHINT, true);
    }
}
