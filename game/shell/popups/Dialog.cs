namespace Tamsel;

/// <summary>A popup that is made from its template whenever it is needed, and gone when it has closed.</summary>
public class Dialog : VexaPopup
{
    protected override void OnClosed()
    {
        base.OnClosed();
        Object.Destroy();
    }
}
