namespace Tamsel;

/// <summary>The road to the crypt is missing, because it is not on the stage map yet. It is drawn there: see Level154Map.scene.</summary>
public sealed class Level154 : Level
{
    public Timeline director = null!;

    /// <summary>Whether the road has been drawn; the map can be opened again while the ending plays.</summary>
    public bool IsConnected { get; private set; }

    public void SetComplete()
    {
        if (!IsFinished)
        {
            UIManager.Instance?.mapBadge.Active = false;
            IsConnected = true;
            SetInputState(false);
            StartRoutine(CoComplete());
        }
    }

    private IEnumerator CoComplete()
    {
        yield return GameController.Instance.CoPlayDirector(director, null);
        Complete();
    }
}
