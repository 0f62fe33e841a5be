namespace Tamsel;

/// <summary>Charlotte, who knows where the friends are. While she is held, a trail of sparks runs from her to the map button.</summary>
public sealed class Level331Princess : DragAndDropUnit
{
    /// <summary>The place of the map button, on a canvas that the camera of the game sees.</summary>
    public Transform mapMenuPos = null!;
    public Canvas mapMenuCanvas = null!;
    public Particles trailTemplate = null!;
    public SceneObject trailParent = null!;

    /// <summary>The way from one spark to the next.</summary>
    public float trailMargin = 1;

    /// <summary>How far a spark may lie beside the way.</summary>
    public float trailXRange;
    public Transform trailStartPos = null!;
    public SimpleAnimationController anim = null!;

    /// <summary>The seconds from one spark to the next.</summary>
    public float trailShowInterval = 0.2f;

    private readonly List<Particles> trails = [];
    private float lastTime;
    private int trailIndex;
    private bool isTrailFullShowen;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        lastTime = World.Time;
        ShowTrail();
        anim.PlayAnimSimple("Shake", isHandleInputState: false);
        level.PlaySEInList("Guide");
    }

    /// <summary>She stays where she is.</summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        while (!isTrailFullShowen && World.Time - lastTime >= trailShowInterval)
        {
            lastTime += trailShowInterval;
            isTrailFullShowen = ShowTrail();
            if (isTrailFullShowen)
            {
                level.Announce("Shown");
            }
        }

        return false;
    }

    public override void EndDrag()
    {
        trails.ForEach(spark => StartRoutine(CoFadeOut(spark)));
        trails.Clear();
        anim.PlayDefault();
        if (!isTrailFullShowen)
        {
            level.Announce("Alone");
        }

        (trailIndex, isTrailFullShowen) = (0, false);
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        mapMenuCanvas.Camera = World.Camera;
    }

    /// <summary>Returns whether the trail has reached the button.</summary>
    private bool ShowTrail()
    {
        Vector3 way = mapMenuPos.Position - trailStartPos.Position;
        Vector3 ahead = way.Direction();
        Vector3 side = new(-ahead.Y, ahead.X, 0);
        float distance = trailMargin * trailIndex;
        trailIndex++;
        Particles spark = trailTemplate.Object.Clone(trailParent).Get<Particles>()!;
        spark.Transform.Position = trailStartPos.Position + (ahead * distance) + (side * Util.RandF(-trailXRange, trailXRange));
        spark.Object.Active = true;
        trails.Add(spark);
        return distance >= way.Length();
    }

    private static IEnumerator CoFadeOut(Particles spark)
    {
        spark.Loop = false;
        yield return spark.Life.Y;
        spark.Object.Destroy();
    }
}
