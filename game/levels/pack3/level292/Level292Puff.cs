namespace Tamsel;

/// <summary>Carries one small cloud up, swaying and growing. At the top the cloud can be dragged.</summary>
public sealed class Level292Puff : SceneComponent
{
    public Level292Controller controller = null!;
    public Level292Cloud cloud = null!;

    /// <summary>The ranges of the sway, the rise and the duration.</summary>
    public Vector2 moveX;
    public Vector2 moveY;
    public Vector2 moveTime;

    /// <summary>Its scale at the start and at the end.</summary>
    public Vector2 moveScale;

    private bool isInit;

    protected override void FrameStep()
    {
        if (!isInit)
        {
            isInit = true;
            cloud.InitGame(controller);
            controller.AddCloud(cloud);
            StartRoutine(CoGoUp());
        }
        else if (Object.Children.Count == 0)
        {
            Object.Destroy();
        }
    }

    private IEnumerator CoGoUp()
    {
        Transform.Rotation = Quaternion.Identity;
        Vector3 start = Transform.Position;
        (float sway, float rise) = (World.Random.Range(moveX), World.Random.Range(moveY));
        yield return GameController.Instance.CoTimeAction(World.Random.Range(moveTime), t =>
        {
            Transform.Position = start + new Vector3(MathF.Sin(MathF.Tau * t) * sway, rise * MathF.Min(t, 1), 0);
            Transform.LocalScale = new Vector3(float.Lerp(moveScale.X, moveScale.Y, MathF.Min(t, 1)));
        });
        cloud.IsInactive = false;
    }
}
