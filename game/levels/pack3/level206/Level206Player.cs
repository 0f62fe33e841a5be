namespace Tamsel;

/// <summary>Charlotte on the mountain road. At the goal she walks into the inn.</summary>
public sealed class Level206Player : MathGamePlayer
{
    public Transform goalTarget = null!;

    /// <summary>The strips of scenery, which stop at the goal.</summary>
    public List<Level113LaborGroup> bgs = [];
    public Level206Controller controller = null!;

    public override void Complete()
    {
        SetDisactive();
        StartRoutine(CoComplete());
    }

    private IEnumerator CoComplete()
    {
        GameController.Instance.level.SetInputState(false);
        (Vector3 from, Vector3 scale) = (Transform.Position, Transform.LocalScale);
        Get<NoiseDead>()!.Dead(1, 2, isSetInactive: false);
        HideText();
        bgs.ForEach(strip => strip.speed = 0);
        yield return GameController.Instance.CoTimeAction(3, t =>
        {
            Transform.Position = Vector3.Lerp(from, goalTarget.Position, MathF.Min(t, 1));
            Transform.LocalScale = Vector3.Lerp(scale, scale / 2, MathF.Min(t, 1));
        });
        controller.Complete();
    }
}
