namespace Tamsel;

/// <summary>The sign that a level can no longer be won. A touch begins it again.</summary>
public sealed class RetryReminder : Unit
{
    public override bool Detect()
    {
        GameController.Instance.ReloadLevel();
        return true;
    }
}
