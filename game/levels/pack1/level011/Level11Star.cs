namespace Tamsel;

/// <summary>A star on the floor of the room. It rises to the surface when nobody holds the outlet.</summary>
public sealed class Level11Star : Star
{
    public float timeToAppear = 10;
    public Level11Water water = null!;

    /// <summary>The surface.</summary>
    public Transform waterTop = null!;

    /// <summary>What can be seen of it.</summary>
    public SceneObject body = null!;

    private float t;
    private bool isAppear;

    protected override void FrameStep()
    {
        t += World.FrameTime;
        if (!isAppear && t >= timeToAppear && !water.IsReducingWaterfall && !level.IsFinished)
        {
            isAppear = true;
            level.SetInputState(false);
            water.ForceStop();
            StartRoutine(CoAppear());
        }
    }

    private IEnumerator CoAppear()
    {
        (Vector3 from, Vector3 size) = (Transform.Position, Transform.LocalScale);
        Vector3 to = waterTop.Position with { X = from.X };
        body.Active = true;
        yield return GameController.Instance.CoTimeAction(1, share =>
        {
            Transform.Position = Vector3.Lerp(from, to, MathF.Min(share, 1));
            Transform.LocalScale = size with { Y = size.Y * MathF.Min(share * 4, 1) };
        });
        yield return null;
        StartAction(0, null);
    }
}
