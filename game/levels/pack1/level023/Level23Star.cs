namespace Tamsel;

/// <summary>Keeps the star above the picture until an arrow comes by. Then it falls down to the player.</summary>
public sealed class Level23Star : ArrowTarget
{
    private static readonly Vector3 Way = new(0, -20, 0);

    public Star star = null!;

    /// <summary>There is nothing to drop for whoever does not look for a star.</summary>
    protected override void OnArrowHit()
    {
        if (GameController.Instance.level.IsStarMode)
        {
            StartRoutine(CoFall());
        }
    }

    private IEnumerator CoFall()
    {
        GameController.Instance.level.SetInputState(false);
        yield return GameController.Instance.CoTimeAction(1, t => star.Transform.LocalPosition = Way * MathF.Min(t, 1));
        yield return null;
        star.StartAction(0, null);
    }
}
