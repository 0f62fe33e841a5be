namespace Tamsel;

/// <summary>Abel and Charlotte before a raised drawbridge. It comes down when its winch has got the missing gear on the stage map.</summary>
public sealed class Level328 : Level
{
    private const float BridgeTime = 3;
    private const float RunTime = 3;
    private const float ScrollDelay = 0.5f;
    private const float ScrollTime = 1;
    private const float RunnersEnd = 12;

    /// <summary>How far Charlotte falls back when they run.</summary>
    private const float RunnersGap = 0.88f;

    public Level328GearCanvas gearCanvasTemplate = null!;
    public Level328Bridge bridge = null!;
    public SimpleAnimationController abelAnim = null!;
    public SimpleAnimationController charlotteAnim = null!;

    /// <summary>The pair.</summary>
    public SceneObject chara = null!;

    /// <summary>The scenery, with an <see cref="ObjectShakeHandler"/>.</summary>
    public SceneObject world = null!;
    public Transform cloud = null!;
    public Vector3 worldFinalPos = new(0, -14.47f, 0);
    public Vector3 cloudFinalPos;

    /// <summary>What is shown when the bridge comes down.</summary>
    public SceneObject battle = null!;

    /// <summary>Turns the settings icon of the map into the gear.</summary>
    public void AttachGearCanvas(Level328MapImage mapImage, StageMap stageMap)
    {
        SceneObject canvas = gearCanvasTemplate.Object.Clone(stageMap.Object);
        canvas.Active = true;
        canvas.Get<Level328GearCanvas>()!.gear.Init(mapImage, stageMap);
    }

    public void SetComplete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        battle.Active = true;
        SetInputState(false);
        IsComplete = true;
        yield return CoLowerBridge();

        abelAnim.PlayAnimSimple("Run", isHandleInputState: false);
        charlotteAnim.PlayAnimSimple("Run", isHandleInputState: false);
        charlotteAnim.Object.Parent!.Transform.LocalPosition -= new Vector3(RunnersGap, 0, 0);
        StartRoutine(CoFinalScroll());
        Vector3 start = chara.Transform.LocalPosition;
        yield return GameController.Instance.CoTimeAction(RunTime, t =>
            chara.Transform.LocalPosition = start with { X = float.Lerp(start.X, RunnersEnd, MathF.Min(t, 1)) });
    }

    private IEnumerator CoLowerBridge()
    {
        bridge.IsInactive = true;
        PlaySEInList("MoveStart");
        Transform leaf = bridge.bridge.Transform;
        Vector3 raised = leaf.LocalAngles;
        yield return GameController.Instance.CoTimeAction(BridgeTime, t => leaf.LocalAngles = raised * (1 - MathF.Min(t, 1)));
        PlaySEInList("MoveEnd");
    }

    /// <summary>The view rises, and the level is won while they are still running.</summary>
    private IEnumerator CoFinalScroll()
    {
        yield return ScrollDelay;
        world.Get<ObjectShakeHandler>()!.Enabled = false;
        (Vector3 worldStart, Vector3 cloudStart) = (world.Transform.Position, cloud.Position);
        yield return GameController.Instance.CoTimeAction(ScrollTime, t =>
        {
            float share = MathF.Min(t, 1);
            world.Transform.Position = Vector3.Lerp(worldStart, worldFinalPos, share);
            cloud.Position = Vector3.Lerp(cloudStart, cloudFinalPos, share);
            bridge.UpdateLine();
        });
        Complete();
    }
}
